/*
 * Checks the rounding of leave hours and the status texts for those who decide.
 */
import { expect, it } from 'vitest'
import { approvalStatus, hoursBetween } from './leave'

// 61 minutes already count as 2 hours, while an end at or before the start gives 0.
it.each([
  ['2026-12-23 09:00:00', 1],
  ['2026-12-23 09:01:00', 2],
  ['2026-12-24 08:00:00', 24],
  ['2026-12-23 08:00:00', 0],
  ['2026-12-22 08:00:00', 0],
])('leave from eight to %s takes %i hours', (end, hours) => {
  expect(hoursBetween('2026-12-23 08:00:00', end)).toBe(hours)
})

it.each([
  [0, '已拒绝'],
  ['0', '已拒绝'],
  [null, '--'],
])('an application with status %j reads "%s" to those who decide', (status, text) => {
  expect(approvalStatus(status).text).toBe(text)
})
