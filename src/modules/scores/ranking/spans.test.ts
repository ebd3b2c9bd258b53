/*
 * Checks how spans of time are chosen, stepped, sent and numbered, mostly around the turn of a
 * year.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { isAhead, newestOf, rankQuery, type SpanKind, spanRules, spanText, weeksOf } from './spans'

// The cases set the clock themselves, so real time must be restored afterwards.
beforeEach(() => vi.useFakeTimers())
afterEach(() => vi.useRealTimers())

it.each<[today: string, SpanKind, start: string, end: string]>([
  ['2026-12-24', 'day', '2026-12-23', '2026-12-23'],
  // A Sunday ends its week, a Monday begins one.
  ['2026-12-27', 'week', '2026-12-21', '2026-12-27'],
  ['2026-12-28', 'week', '2026-12-28', '2027-01-03'],
  ['2027-01-31', 'month', '2027-01-01', '2027-01-31'],
])('on %s a %s begins as %s to %s, and leads no further', (today, kind, startDate, endDate) => {
  // Without a zone this is local noon, so the date holds wherever the test runs.
  vi.setSystemTime(`${today}T12:00:00`)
  const rules = spanRules[kind]
  // A kind without a `first` rule starts from today.
  const span = rules.first?.() ?? { start: new Date(), end: new Date() }
  expect(rankQuery(kind, span)).toEqual({ searchType: 'day', startDate, endDate })
  expect(isAhead(rules.step(span, 1))).toBe(true)
  expect(isAhead(rules.step(span, -1))).toBe(false)
})

it('shows the year that it asks for, where the days before lay in two', () => {
  // Months count from 0, so this week runs from 28 December 2026 to 3 January 2027, and the year
  // of its start counts.
  const span = { start: new Date(2026, 11, 28), end: new Date(2027, 0, 3) }
  expect(rankQuery('year', span)).toEqual({ searchType: 'year', startDate: '2026', endDate: '' })
  expect(spanText('year', span)).toBe('2026年')
})

// Weeks start on Monday, and the first holds 4 January: 2020 begins in December 2019, while 1 to 3
// January 2021 still belong to 2020.
it.each([
  [2020, 53, '第1周(12/30-01/05)'],
  [2021, 52, '第1周(01/04-01/10)'],
])('%i has %i weeks, from %s on', (year, count, first) => {
  const weeks = weeksOf(year)
  expect(weeks).toHaveLength(count)
  expect(weeks[0]?.text).toBe(first)
})

// On 3 January 2027 the year's first week hasn't begun, yet number 1 is opened. 18 January is the
// third Monday counted from the 4th, hence 3.
it.each([
  ['2024-12-30', 52],
  ['2026-12-31', 53],
  ['2027-01-03', 1],
  ['2027-01-18', 3],
])('on %s the weeks open at number %i', (today, number) => {
  vi.setSystemTime(`${today}T00:00:00`)
  expect(newestOf(weeksOf(new Date().getFullYear()))).toBe(number)
})
