/*
 * Pins how seconds become durations and moments, also for zero, negative and missing input.
 */
import { expect, it } from 'vitest'
import { durationText, secondsText } from './times'

// 183605 seconds are 2 days, 3 hours and 5 seconds, cut to two units. 86700 are 1 day and 5
// minutes, but the place after the days belongs to the hours, which are 0.
it.each([
  [45, '45秒'],
  ['9000', '2小时30分钟'],
  [86_400, '1天'],
  [86_700, '1天'],
  [183_605, '2天3小时'],
  [0, '0秒'],
  [-30, ''],
  [null, ''],
])('writes %s seconds as %s', (seconds, text) => expect(durationText(seconds)).toBe(text))

it('writes no moment where there was none', () => {
  const moment = new Date(2026, 2, 4, 8, 5, 9)
  expect(secondsText(String(Number(moment) / 1000), 'MM-dd hh:mm:ss')).toBe('03-04 08:05:09')
  expect([0, '0', null, ''].map((none) => secondsText(none, 'hh:mm:ss'))).toEqual(['', '', '', ''])
})
