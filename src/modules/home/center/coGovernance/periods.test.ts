/*
 * Fixes the clock and checks which period each report type starts with and how it steps back and
 * forth.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { latestPeriod, movePeriod, type Period } from './periods'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const told = ({ startText, endText, firstDay, lastDay, isLatest }: Period) =>
  [startText, endText, firstDay, lastDay, isLatest].join(' ')

// 2026-03-04 is a Wednesday, so its latest week ended on Sunday 03-01. On Sunday 03-08 the week
// ends that same day. Months and years include the running one.
it.each([
  ['1', '2026-03-04', '2026-03-03 2026-03-03 2026-03-03 2026-03-03 true'],
  ['2', '2026-03-04', '2026-02-23 2026-03-01 2026-02-23 2026-03-01 true'],
  ['2', '2026-03-08', '2026-03-02 2026-03-08 2026-03-02 2026-03-08 true'],
  ['3', '2026-02-28', '2026-02 2026-02 2026-02-01 2026-02-28 true'],
  ['4', '2026-03-04', '2026 2026 2026-01-01 2026-12-31 true'],
])('report %s on %s begins with its latest whole period', (type, today, period) => {
  vi.setSystemTime(`${today}T12:00:00`)
  expect(told(latestPeriod(type))).toBe(period)
})

// Ten minutes after midnight on a Monday, a step back crosses a month's end. The way forward must
// restore `end` and `isLatest` too.
it.each([
  ['1', '2026-02-28 2026-02-28 2026-02-28 2026-02-28 false'],
  ['2', '2026-02-16 2026-02-22 2026-02-16 2026-02-22 false'],
  ['3', '2026-02 2026-02 2026-02-01 2026-02-28 false'],
  ['4', '2025 2025 2025-01-01 2025-12-31 false'],
])('report %s steps back and returns to the latest period', (type, before) => {
  vi.setSystemTime('2026-03-02T00:10:00')
  const latest = latestPeriod(type)
  const back = movePeriod(latest, -1)
  expect(told(back)).toBe(before)
  expect(movePeriod(back, 1)).toEqual(latest)
})
