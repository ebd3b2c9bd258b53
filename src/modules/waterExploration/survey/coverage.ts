import { inTurns } from '@/components/seamMap/turns'
import { getHullPolygon, intersectPolygon } from '@/core/geometry/hulls'
import type { Point } from '@/core/points'

interface Hull {
  ring: Point[]
  /** South, west, north and east. */
  box: [number, number, number, number]
}

export function boxOf(points: Point[]): Hull['box'] {
  const [south, west, north, east] = points.reduce(
    ([south, west, north, east], [latitude, longitude]) => [
      Math.min(south, latitude),
      Math.min(west, longitude),
      Math.max(north, latitude),
      Math.max(east, longitude),
    ],
    [Infinity, Infinity, -Infinity, -Infinity],
  ) as Hull['box']
  return [south, west, north, east]
}

const ringAround = (points: Point[]) => getHullPolygon(points)?.geometry.coordinates[0] as Point[] | undefined

/** Their boxes first: to compare two outlines takes a phone as long as a thousand boxes. */
const overlap = (one: Hull, other: Hull) =>
  one.box[0] < other.box[2] &&
  other.box[0] < one.box[2] &&
  one.box[1] < other.box[3] &&
  other.box[1] < one.box[3] &&
  intersectPolygon([one.ring], [other.ring]) !== null

/**
 * The areas that the holes of each roadway have explored, given by where its sites lie and its accepted holes end. Areas
 * join the first one that they overlap; what overlaps only those that have joined stays apart.
 */
export async function coverageOf(explored: Point[][]) {
  const hulls: Hull[] = []
  await inTurns(explored, (points) => {
    const ring = ringAround(points)
    if (ring) hulls.push({ ring, box: boxOf(ring) })
  })

  const areas: Point[][] = []
  const taken = new Set<Hull>()
  await inTurns(hulls.keys(), (place) => {
    const opener = hulls[place] as Hull
    if (taken.has(opener)) return
    const joined = hulls.slice(place + 1).filter((hull) => !taken.has(hull) && overlap(opener, hull))
    for (const hull of joined) taken.add(hull)
    const points = [opener, ...joined].flatMap(({ ring }) => ring)
    areas.push((joined.length && ringAround(points)) || opener.ring)
  })
  return areas
}
