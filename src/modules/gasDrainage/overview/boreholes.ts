import { figureOf } from '@/common/utils/figureOf'
import { pointAlongLine } from '@/core/geometry/along'
import { boreEnd, wayBetween } from '@/core/geometry/measure'
import type { Point } from '@/core/points'
import type { MappedHole } from '../api'

/** In metres from the middle of a roadway to its walls. */
export const HALF_WIDTH = 4

export interface Segment {
  start: Point
  end: Point
  isCoal: boolean
  /** Where the covered area begins: at the left wall for whatever wall the hole starts from. */
  edge: Point
}
export interface PlacedHole {
  hole: MappedHole
  segments: Segment[]
}

/** In degrees, clockwise from one way to the other. A roadway's way comes from its points, and is a little off. */
const turn = (from: number, to: number) => Number(((((to - from) % 360) + 360) % 360).toFixed(6))

function pointBehind([latitude, longitude]: Point, next: Point, metres: number): Point {
  const line = [
    [longitude, latitude],
    [next[1], next[0]],
  ]
  const [east = longitude, north = latitude] = pointAlongLine(line, metres, 'meters').geometry.coordinates
  return [north, east]
}

/**
 * Where a hole lies that begins between two points of its roadway; nothing where the points are one, or where a figure is
 * missing that this follows from.
 */
export function placeHole(hole: MappedHole, from: Point, to: Point): PlacedHole | undefined {
  const details = hole.details ?? []
  const roadway = wayBetween(from, to)
  const given = [hole.holePosition, hole.holeAzimuth, hole.holeObliquity, ...details.map(({ length }) => length)]
  const figures = given.map(figureOf)
  const [position = -1, azimuth = 0, dip = 0, ...lengths] = figures as number[]
  if (!roadway || position < 0 || figures.includes(undefined)) return undefined

  const startPoint = pointBehind(from, to, position)
  const wallAt = (way: number) => boreEnd({ startPoint, azimuth: way, dip: 0, depth: HALF_WIDTH })
  const left = wallAt(roadway.leftVector)
  const side = turn(roadway.azimuth, azimuth)
  let start = side > 0 && side < 180 ? wallAt(roadway.rightVector) : left
  const segments = details.map(({ rockType }, index): Segment => {
    const end = boreEnd({ startPoint: start, azimuth, dip, depth: lengths[index] ?? 0 })
    const segment = { start, end, isCoal: rockType === 'Coal', edge: index ? start : left }
    start = end
    return segment
  })
  return { hole, segments }
}

/** The area that some segments cover: along their edges, and back along their ends. */
export const areaOf = (segments: Segment[]) => [
  ...segments.map(({ edge }) => edge),
  ...segments.map(({ end }) => end).reverse(),
]
