import type { World } from '../../world'
import { type Seam, seamsOf } from '../waterExploration/plan'

export interface GasHole {
  id: string
  holeNo: number
  drillSite: string
  /** In metres along the roadway. */
  position: number
  azimuth: number
  /** Below the horizontal: 90 is straight down. */
  dip: number
  depth: number
  isAccepted: boolean
}

/** A roadway from which gas is drained. */
export interface Face {
  id: string
  name: string
  azimuth: number
  /** Those that the maps know have a line of their own. */
  roadway?: Seam['roadways'][0]
  holes: GasHole[]
}

const COUNT = 25
/** Roadways of the mine's maps. */
const DRILLED = [3105, 3106, 3107]

/** Holes from both walls, one due north and one straight down. */
const ways = [
  [90, 5],
  [270, 5],
  [60, -8],
  [300, 12],
  [0, 0],
  [90, 90],
] as const

const holesOf = (face: number): GasHole[] =>
  ways.map(([azimuth, dip], index) => ({
    id: `${1000 * (face + 1) + index + 1}`,
    holeNo: index + 1,
    drillSite: index < 3 ? '1#' : '2#',
    position: 60 + 40 * index,
    azimuth,
    dip,
    depth: 60 + 10 * index,
    isAccepted: index % 3 === 2,
  }))

export function facesOf(world: World): Face[] {
  const { roadways = [] } = seamsOf({ ...world, large: false })[0] ?? {}
  const known = DRILLED.flatMap((id) => roadways.find((roadway) => roadway.id === id) ?? [])
  return Array.from({ length: COUNT }, (_, index) => ({
    id: String(index + 1),
    name: known[index]?.name ?? `${3200 + index}${index % 2 ? '回风' : '运输'}顺槽`,
    // Those on the map all go due north.
    azimuth: known[index] ? 0 : 15 * index,
    roadway: known[index],
    holes: holesOf(index),
  }))
}
