/*
 * Traces a path through two stations, with some figures given as text: the second adds 15 m at a
 * dip of 12° and an azimuth of 47°.
 */
import { expect, it } from 'vitest'
import { pathOf } from './holePath'

it('goes between two stations the way that was measured at the second', () => {
  const path = pathOf([
    { deep: '10', holeObliquity: 10, holeAzimuth: '45' },
    { deep: 25, holeObliquity: '12', holeAzimuth: 47 },
  ])
  const rounded = path?.map(({ east, north, up }) => [east, north, up].map((metres) => Number(metres.toFixed(3))))
  expect(rounded).toEqual([
    [0, 0, 0],
    [6.964, 6.964, 1.736],
    [17.694, 16.97, 4.855],
  ])
})
