/*
 * Checks that the drawn curve and the summary of an alarm agree on its peak, though each picks its
 * own moments to read.
 */
import { expect, it } from 'vitest'
import { alarmsOf } from './alarms'
import { courseOf, curvesOf } from './curves'
import { keyOf } from './sensors'
import { createWorld } from './world'

it('draws the peak that an alarm tells, and nothing above it', () => {
  const world = createWorld()
  const measured = alarmsOf(world).filter(({ sensor }) => sensor?.type.kind === 'M')
  // Without this, an empty list would let the loop pass unchecked.
  expect(measured.length).toBeGreaterThan(0)
  for (const alarm of measured) {
    // A running alarm has no end, so its curve stops now.
    const [curve] = curvesOf(world, alarm.sensor ? keyOf(alarm.sensor) : '', alarm.start, alarm.end ?? world.time())
    const highest = Math.max(...(curve?.data ?? []).map(({ y }) => y ?? 0))
    expect(highest).toBe(courseOf(world, alarm)?.highest?.value)
    expect(highest).toBeGreaterThan(alarm.sensor?.type.alarmAt ?? 0)
  }
})
