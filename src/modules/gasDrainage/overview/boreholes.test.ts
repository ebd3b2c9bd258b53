/*
 * Places holes along a roadway of 100 m from one fixed point, and turns the coordinates back into
 * metres east and north of it, so that the expected figures can be reckoned by hand. The same
 * holes then serve to check the covered area, the grouping by work face and the search for a
 * tapped hole.
 */
import { expect, it } from 'vitest'
import { boreEnd } from '@/core/geometry/measure'
import type { Point } from '@/core/points'
import type { MappedHole } from '../api'
import { areaOf, placeHole } from './boreholes'
import { holesByFace } from './roadways'
import { tappedAt } from './taps'

/**
 * Degrees of latitude to a metre; a degree of longitude is shorter at 25° north, so `EAST` is
 * larger by 1 / cos 25°.
 */
const METRE = 180 / (6_371_393 * Math.PI)
const from: Point = [25, 102]
/** The end of a roadway of 100 m that goes this way. */
const way = (azimuth: number) => boreEnd({ startPoint: from, azimuth, dip: 0, depth: 100 })
/** East and north of its beginning, in metres. */
const EAST = METRE / Math.cos((from[0] * Math.PI) / 180)
const spotOf = ([latitude, longitude]: Point) => [(longitude - from[1]) / EAST, (latitude - from[0]) / METRE]

const hole = (own: Partial<MappedHole> = {}): MappedHole => ({
  id: 1,
  holePosition: 0,
  holeAzimuth: 90,
  holeObliquity: 0,
  details: [
    { length: '10', rockType: 'Coal' },
    { length: 6, rockType: 'Rock' },
  ],
  ...own,
})
const place = (own?: Partial<MappedHole>, azimuth = 0) => placeHole(hole(own), from, way(azimuth))?.segments

// The turn from roadway to hole decides: from 350° to 10° it is 20°, so right; from 200° to 100°
// it is 260°, so left. A turn of 0° counts as left.
it.each([
  ['right', 0, 90],
  ['left', 0, 270],
  ['right', 200, 250],
  ['left', 200, 100],
  ['left', 200, 200],
  ['left', 200, '20'],
  ['right', 350, 10],
  ['left', 10, 350],
])('starts at the %s wall of a roadway that goes %i° if drilled towards %s°', (wall, azimuth, holeAzimuth) => {
  const [first] = place({ holeAzimuth }, azimuth) ?? []
  const side = ((azimuth + (wall === 'right' ? 90 : -90)) * Math.PI) / 180
  const [east = 0, north = 0] = spotOf(first?.start ?? [0, 0])
  expect(east).toBeCloseTo(4 * Math.sin(side), 3)
  expect(north).toBeCloseTo(4 * Math.cos(side), 3)
})

it.each([
  [0, 0],
  ['30', 30],
  [250, 100],
])('begins %s m behind its point, but not behind the next one', (holePosition, north) => {
  const [first] = place({ holePosition }) ?? []
  // The earth is measured, and not the map.
  expect(spotOf(first?.start ?? [0, 0])[1]).toBeCloseTo(north, 1)
})

it('goes on segment by segment, as far as its dip lets one see from above', () => {
  // The start lies 4 m east at the wall. A dip of 60° halves the lengths seen from above: 4 + 5 =
  // 9, then 9 + 3 = 12.
  const easts = (dip: number) => place({ holeObliquity: dip })?.map(({ end }) => Math.round(spotOf(end)[0] ?? 0))
  expect(easts(0)).toEqual([14, 20])
  expect(easts(60)).toEqual([9, 12])
  expect(easts(90)).toEqual([4, 4])
})

it.each([
  ['a point that is also the next one', {}, from],
  ['an azimuth that nobody entered', { holeAzimuth: '' }, way(0)],
  ['a segment without its length', { details: [{ length: 5 }, { length: null }] }, way(0)],
])('lies nowhere with %s', (_, own, to) => {
  // One missing length drops the whole hole, as each segment starts where the one before ends.
  expect(placeHole(hole(own), from, to)).toBeUndefined()
})

it('covers an area from the left wall, also where it starts at the right one', () => {
  // Edges first, -4 and 14, then the ends backwards, 20 and 14.
  const area = areaOf(place() ?? []).map((point) => Math.round(spotOf(point)[0] ?? 0))
  expect(area).toEqual([-4, 14, 20, 14])
})

it('belongs to the seam of exactly its code, and to its work face once', () => {
  const entry = (coalNo: string, id: number) => ({ workName: '3105', coalNo, holeParameters: [hole({ id })] })
  const faces = holesByFace([entry('ma00', 1), entry('MA00', 2), entry('ma15', 3), entry('ma00', 4)], 'ma00')
  expect([...faces].map(([name, holes]) => [name, holes.map(({ id }) => id)])).toEqual([['3105', [1, 4]]])
})

it('is found by the thumb that is nearest to it, on its marker or behind it', () => {
  const holes = [0, 5].flatMap(
    (holePosition) => placeHole(hole({ id: holePosition, holePosition }), from, way(0)) ?? [],
  )
  const tapped = (east: number, north: number) => {
    // At 4 pixels to a metre, the last tap is 40 pixels east of where the holes end.
    const found = tappedAt(holes, [from[0] + north * METRE, from[1] + east * EAST], 4 / METRE)
    return found && [found.hole.id, found.isMarker]
  }
  expect(tapped(4, 1)).toEqual([0, true])
  expect(tapped(4, 4)).toEqual([5, true])
  expect(tapped(12, 2)).toEqual([0, false])
  expect(tapped(30, 2)).toBeUndefined()
})
