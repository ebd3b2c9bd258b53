import type { World } from '../../world'
import { gasSeams } from '../waterExploration/map'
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
  /** What is done there, or was done last. */
  stage: Stage
  isAccepted: boolean
}

const stageNames = { Drilling: '打钻', DownTube: '下管', HoleSealing: '封孔' }
type Stage = keyof typeof stageNames
/** A sealed hole is finished, and waits for its acceptance. */
const LAST: Stage = 'HoleSealing'
export const isFinished = ({ stage }: GasHole) => stage === LAST
export const isWaiting = (hole: GasHole) => isFinished(hole) && !hole.isAccepted
export const stageOf = ({ stage, isAccepted }: GasHole) => (isAccepted ? '已验收' : stageNames[stage])

/** A roadway from which gas is drained. */
export interface Face {
  id: string
  name: string
  azimuth: number
  /** Its line on the maps, if they know it. */
  roadway?: Roadway
  /** The seam in which it lies on the maps. */
  coalNo?: string
  holes: GasHole[]
}
type Roadway = Seam['roadways'][0]

const COUNT = 25
/** Roadways of the mine's maps, and which way they go. */
const drilled: Record<number, number> = { 3105: 0, 3106: 0, 3107: 0, 5102: 180 }

/** Holes from both walls, one due north and one straight down. */
const ways = [
  [90, 5],
  [270, 5],
  [60, -8],
  [300, 12],
  [0, 0],
  [90, 90],
] as const

const holesOf = (face: number, count: number, first: number, apart: number): GasHole[] =>
  Array.from({ length: count }, (_, index) => {
    const [azimuth, dip] = ways[index % ways.length] ?? [0, 0]
    return {
      id: `${1000 * (face + 1) + index + 1}`,
      holeNo: index + 1,
      drillSite: index < 3 ? '1#' : '2#',
      position: first + apart * index,
      azimuth,
      dip,
      depth: 60 + 10 * (index % ways.length),
      stage: ({ 1: 'DownTube', 3: 'Drilling' } as const)[index % ways.length] ?? LAST,
      isAccepted: index % 3 === 2,
    }
  })

const knownRoadways = (world: World) =>
  Object.entries(gasSeams).flatMap(([coalNo, key]) => {
    const { roadways = [] } = seamsOf({ ...world, large: false }).find((seam) => seam.key === key) ?? {}
    return roadways.filter(({ id }) => id in drilled).map((roadway) => ({ roadway, coalNo }))
  })

/** Ten, each a kilometre long. */
const longRoadways = () =>
  Array.from({ length: 10 }, (_, index) => {
    const east = 200 * index - 900
    const line: Roadway['line'] = [
      [east, -500],
      [east, 500],
    ]
    return { roadway: { id: 9000 + index, name: `${9000 + index}顺槽`, state: '1', line }, coalNo: 'ma00' }
  })

export function facesOf(world: World): Face[] {
  const known = world.large ? longRoadways() : knownRoadways(world)
  return Array.from({ length: COUNT }, (_, index) => {
    const { roadway, coalNo } = known[index] ?? {}
    return {
      id: String(index + 1),
      name: roadway?.name ?? `${3200 + index}${index % 2 ? '回风' : '运输'}顺槽`,
      azimuth: roadway ? (drilled[roadway.id] ?? 0) : 15 * index,
      roadway,
      coalNo,
      holes: world.large && roadway ? holesOf(index, 200, 0, 5) : holesOf(index, ways.length, 60, 40),
    }
  })
}
