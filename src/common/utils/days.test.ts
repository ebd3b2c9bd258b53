/*
 * Checks calendar steps on written days and months.
 */
import { expect, it, vi } from 'vitest'
import { dayAfter, lastDays, shifted } from './days'

it('counts days over the ends of months and years', () => {
  expect(['2026-12-31', '2028-02-28', '2026-02-28'].map(dayAfter)).toEqual(['2027-01-01', '2028-02-29', '2026-03-01'])
  expect([shifted('2026-01', -1), shifted('2026-12', 1), shifted('2028-03-01', -1)]).toEqual([
    '2025-12',
    '2027-01',
    '2028-02-29',
  ])
  // One minute before midnight, the range must still end on 3 March; seven days back crosses
  // February's 28 days.
  vi.useFakeTimers({ now: new Date(2026, 2, 3, 23, 59) })
  expect(lastDays(7)).toEqual({ from: '2026-02-24', to: '2026-03-03' })
  vi.useRealTimers()
})
