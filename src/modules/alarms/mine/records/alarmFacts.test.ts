/*
 * Checks the span of an alarm's curve and the part of it shown at first, with the clock held at
 * 09:00 because both depend on the present.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest'
import { curveOf, windowOf } from './alarmFacts'

beforeAll(() => vi.setSystemTime('2026-03-04T09:00:00'))
afterAll(() => vi.useRealTimers())

// The running alarm's curve reaches to 09:10 but is cut at 09:00. The last one would start at
// 09:30, after now, so nothing opens.
it.each([
  ['has ended', '2026-02-01 08:00:00', '2026-02-01 08:10:00', ['2026-02-01 07:30:00', '2026-02-01 08:40:00']],
  ['goes on', '2026-03-04 08:00:00', null, ['2026-03-04 07:30:00', '2026-03-04 09:00:00']],
  ['has gone on for weeks', '2026-02-01 08:00:00', null, ['2026-02-01 07:30:00', '2026-02-04 07:30:00']],
  ['began after now, by this clock', '2026-03-04 10:00:00', null, undefined],
])('the curve of an alarm that %s opens at its time', (_, alarmStartTime, alarmEndTime, shown) => {
  const opening = windowOf(curveOf({ id: '7', alarmStartTime, alarmEndTime }, '53910101'))
  expect(opening && [opening.start, opening.end]).toEqual(shown)
})
