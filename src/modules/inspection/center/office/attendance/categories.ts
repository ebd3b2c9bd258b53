import type { AttendanceCounts } from '../leave/api'

interface Category {
  /** As the services know it. */
  type: string
  name: string
  counter: keyof AttendanceCounts
}

export const atWork: Category = { type: '5', name: '正常检查', counter: 'normal' }

/** The kinds of leave. */
export const away: Category[] = [
  { type: '1', name: '事假申请', counter: 'personalAffairs' },
  { type: '2', name: '病假申请', counter: 'sickLeave' },
  { type: '3', name: '外出申请', counter: 'goOut' },
  { type: '4', name: '内部办公', counter: 'interior' },
]

/** A missing count becomes NaN, not 0. */
const read = (count: unknown) => Number.parseFloat(String(count))

/** How many should have signed in, and the percentage that did. Where nobody is expected there is no percentage. */
export function attendanceOf(counts: AttendanceCounts) {
  const expected = away.reduce((left, { counter }) => left - read(counts[counter]), read(counts.allCount))
  const rate = (read(counts.normal) * 100) / expected
  return {
    expected: Number.isNaN(expected) ? undefined : expected,
    // Rounded down: it is 100 only when nobody is missing.
    rate: expected > 0 && rate >= 0 ? Math.floor(rate) : undefined,
  }
}
