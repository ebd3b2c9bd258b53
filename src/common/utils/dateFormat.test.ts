/*
 * Checks patterns on a date and on the same moment as service text.
 */
import { expect, it } from 'vitest'
import { dateFormat } from './dateFormat'

const moment = new Date(2020, 4, 4, 3, 2, 1, 7)

// Only the first run of each letter is filled in, hence "05/MM"; of "SSS" just one S is replaced.
it.each([
  ['yyyy-MM-dd hh:mm:ss', '2020-05-04 03:02:01'],
  ['M/d h:m:s', '5/4 3:2:1'],
  ['yy q SSS', '20 2 7SS'],
  ['HH:mm', 'HH:02'],
  ['MM/MM', '05/MM'],
])('writes %s', (pattern, text) => {
  expect(dateFormat(moment, pattern)).toBe(text)
  expect(dateFormat(`/Date(${moment.getTime()})/`, pattern)).toBe(text)
})

it.each([undefined, null, '', '昨天', {}])('writes nothing for %j', (value) => {
  expect(dateFormat(value, 'yyyy')).toBe('')
})
