/*
 * Checks directions, bores, shifted coordinates and measurements against fixed numbers. Points
 * have their latitude first, except in the line for pointAlongLine and the case marked as
 * longitude first. Two counts of angles occur: an azimuth runs clockwise from north, while
 * bearingOf gives 180 for east. Results on the curved earth are compared within a tolerance.
 */
import L from 'leaflet'
import { expect, test } from 'vitest'
import type { Point } from '../points'
import { pointAlongLine } from './along'
import { bearingOf } from './bearing'
import { coorsTrans } from './coorsTrans'
import { boreEnd, inversemMeasureCoordinate, measureCoordinates, wayBetween } from './measure'
import { minBoundRectangle } from './minBoundRectangle'
import { measureArea, measureDistance } from './ofLayers'

const START: Point = [0, 0]

// In all eight directions the right-hand side equals the bearing: both are the azimuth plus 90,
// less 360 where that is reached, so 315 gives 45.
test.each<[Point, { azimuth: number; left: number; right: number; bearing: number }]>([
  [[1, 0], { azimuth: 0, left: 270, right: 90, bearing: 90 }],
  [[1, 1], { azimuth: 45, left: 315, right: 135, bearing: 135 }],
  [[0, 1], { azimuth: 90, left: 0, right: 180, bearing: 180 }],
  [[-1, 1], { azimuth: 135, left: 45, right: 225, bearing: 225 }],
  [[-1, 0], { azimuth: 180, left: 90, right: 270, bearing: 270 }],
  [[-1, -1], { azimuth: 225, left: 135, right: 315, bearing: 315 }],
  [[0, -1], { azimuth: 270, left: 180, right: 0, bearing: 0 }],
  [[1, -1], { azimuth: 315, left: 225, right: 45, bearing: 45 }],
])('knows the way to %j', (end, { azimuth, left, right, bearing }) => {
  const way = inversemMeasureCoordinate(START, end)
  expect(way).toMatchObject({ azimuth, leftVector: left, rightVector: right })
  expect(bearingOf(START, end)).toBe(bearing)
  // A bore in that direction comes out where the way leads.
  const [north, east] = measureCoordinates({ startPoint: START, azimuth, dip: 0, depth: 1000 })
  // The bore of 1000 m is 0.008992661 degrees long. This factor stretches it to the distance of
  // the end point, which is 1 degree for [1, 0] and √2 for [1, 1].
  const length = Math.hypot(...end) / 0.008992661
  expect([north * length, east * length]).toEqual(end.map((value) => expect.closeTo(value, 5)))
})

// By the ellipsoid of WGS-84, which is up to 0.3 % off the sphere.
test.each<[azimuth: number, latitude: number, north: number, east: number]>([
  [90, 37.6, 0, 0.01132408],
  [45, 37.6, 0.00637097, 0.00800733],
  [300, 25, 0.00451374, -0.00857875],
])('bores 1 km towards %i° at a latitude of %d° as the earth is', (azimuth, latitude, north, east) => {
  const startPoint: Point = [latitude, 112.5]
  const end = boreEnd({ startPoint, azimuth, dip: 0, depth: 1000 })
  // Allows 0.3 % of roughly what 1 km measures there: 0.009 degrees to the north, 0.011 to the
  // east.
  expect(Math.abs(end[0] - latitude - north)).toBeLessThan(0.003 * 0.009)
  expect(Math.abs(end[1] - 112.5 - east)).toBeLessThan(0.003 * 0.011)
  // With 0 digits, the azimuth may be off by less than half a degree.
  expect(wayBetween(startPoint, [latitude + north, 112.5 + east])?.azimuth).toBeCloseTo(azimuth, 0)
})

test('rounds a bearing down, and has no way between equal points', () => {
  // The slope atan2(1, 2) is 26.57°, cut to 26, and 180 - 26 is 154.
  expect(bearingOf(START, [1, 2])).toBe(154)
  expect(inversemMeasureCoordinate([37.6, 112.5], [37.6, 112.5])).toBeNull()
})

const about = (...point: Point) => point.map((value) => expect.closeTo(value, 6))
const GAODE = about(37.600555, 112.549283)

// Undefined as the last entry means that the value must come back unchanged. The pair [10, 60]
// stays because its longitude is below 72.004.
test.each<[string, unknown, string, boolean, unknown]>([
  ['a pair', [37.6, 112.543], 'gaode', false, GAODE],
  ['a pair for the other service', [37.6, 112.543], 'baidu', false, about(37.606846, 112.555704)],
  ['longitude first', { path: [[112.543, 37.6]], name: '一号' }, 'gaode', true, { path: [GAODE], name: '一号' }],
  ['pairs abroad', [[10, 60]], 'baidu', false, [[10, 60]]],
  [
    'what is no pair',
    [
      [-1, 2],
      [37.6, 112.543, 900],
      [37, 'a'],
      [37, [null]],
    ],
    'gaode',
    false,
    undefined,
  ],
  ['another service', [37.6, 112.543], 'tianditu', true, undefined],
])('moves coordinates: %s', (_, value, kind, longitudeFirst, moved) => {
  expect(coorsTrans(value, kind, longitudeFirst)).toEqual(moved ?? value)
})

test('moves pairs inside texts', () => {
  // The pattern fixes five decimals and leaves the remaining digits open.
  expect(coorsTrans({ text: '于[37.6,112.543]处' }, 'gaode').text).toMatch(/^于\[37\.60055\d+,112\.54928\d+\]处$/)
})

test('measures what lies on a map', () => {
  // The first point gives the south and east edges, the second the north and west; the third lies
  // inside.
  const box = minBoundRectangle([
    [37.6, 112.52],
    [37.61, 112.5],
    [37.605, 112.51],
  ])
  expect(box.getBounds().toBBoxString()).toBe('112.5,37.6,112.52,37.61')
  // 1.112 km to the north, and 2.224 km × cos 37.605° to the east.
  expect(measureArea(box) / 1e6).toBeCloseTo(1.96, 2)
  // The markers are 0.0000001 degrees apart. Rounded to six decimals they would coincide and the
  // distance would be 0.
  const [from, to] = [L.marker([37.6, 112.5]), L.marker([37.6000001, 112.5])]
  expect(measureDistance(from, to, 'meters')).toBeCloseTo(0.0111, 3)
  const line = [
    [112.5, 37.6],
    [112.5, 37.7],
  ]
  // The line is 0.1 degrees or about 11.12 km long, so 5.56 km is its middle.
  const halfway = pointAlongLine(line, 5.56, 'kilometers')
  expect(halfway.geometry.coordinates).toEqual([expect.closeTo(112.5, 6), expect.closeTo(37.65, 4)])
})
