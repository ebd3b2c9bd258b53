import type { World } from '../../../world'
import { inspectorServices } from './inspector'
import { mineServices } from './mine'
import { createRoad } from './road'

/** The reports that an authority asks of its mines, with the services of both sides. */
export function createSpecialReports(world: World) {
  const road = createRoad(world)
  world.waiting.set('SPEC_REPORT', road.toWrite)
  return {
    road,
    mine: mineServices(world, road),
    inspector: inspectorServices(road),
    counts: () => [{ busiType: 'P_BTN_SPECIFIC_CONFIRM', num: road.toVerify() }],
  }
}
