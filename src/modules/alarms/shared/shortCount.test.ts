/*
 * Pins the switch to 万 at 10000 and the rounding: 10500 becomes 10.5 thousands, rounds to 11, and
 * reads 1.1万.
 */
import { expect, it } from 'vitest'
import { shortCount } from './shortCount'

it.each([
  [0, '0'],
  ['9999', '9999'],
  [10_000, '1万'],
  [10_500, '1.1万'],
  [11_500, '1.2万'],
  [99_999, '10万'],
  [null, '--'],
])('%s alarms are written as %s', (count, text) => {
  expect(shortCount(count)).toBe(text)
})
