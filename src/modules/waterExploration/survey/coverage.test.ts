/*
 * Checks how explored areas are joined, and which points of the sites and holes count as explored
 * in the first place. The areas are compared by their boxes, which is enough for these shapes and
 * doesn't depend on where an outline begins.
 */
import { expect, it } from 'vitest'
import type { Point } from '@/core/points'
import { coverageOf } from './coverage'
import { exploredPoints, placeSites } from './sites'

/** West, south, east and north. */
const area = (west: number, south: number, east: number, north: number): Point[] => [
  [south, west],
  [south, east],
  [north, east],
  [north, west],
]
/**
 * Gives west, south, east and north, as `area` takes them; the function of the same name in
 * `coverage.ts` begins with the south.
 */
const boxOf = (points: Point[]) => {
  const [norths, easts] = [points.map(([north]) => north), points.map(([, east]) => east)]
  return [Math.min(...easts), Math.min(...norths), Math.max(...easts), Math.max(...norths)]
}

/**
 * From west to east they span 0 to 2, 1 to 4 and 3 to 6: b overlaps both others, while a and c lie
 * apart. So the order decides: a first takes b and leaves c, b first takes both.
 */
const [a, b, c] = [area(0, 0, 2, 2), area(1, 0, 4, 2), area(3, 0, 6, 2)]
it.each([
  ['an area joins the first that it overlaps, not one that has joined', [a, b, c], [boxOf([...a, ...b]), boxOf(c)]],
  ['one that overlaps both joins all three', [b, a, c], [boxOf([...a, ...b, ...c])]],
  ['areas that only touch stay apart', [a, area(2, 0, 3, 2)], [boxOf(a), [2, 0, 3, 2]]],
  [
    'boxes may overlap where areas do not',
    [[...area(0, 0, 4, 4).slice(0, 3)], area(0, 3, 0.9, 4)],
    [
      [0, 0, 4, 4],
      [0, 3, 0.9, 4],
    ],
  ],
  [
    'two points, and points on a line, have no area',
    [
      a.slice(0, 2),
      [
        [0, 0],
        [1, 1],
        [2, 2],
      ],
    ],
    [],
  ],
] as [string, Point[][], number[][]][])('%s', async (_, explored, boxes) => {
  expect((await coverageOf(explored)).map(boxOf)).toEqual(boxes)
})

it('takes only accepted holes for explored, whichever type the figures have', () => {
  const hole = { id: 1, azimuth: '0', dip: 60, designdepth: 100 }
  const holes = [
    { ...hole, condepth: '100' },
    { ...hole, azimuth: 90, dip: '0', condepth: 100 },
    ...['', null, 0].map((condepth) => ({ ...hole, condepth })),
    { ...hole, azimuth: null, condepth: 100 },
  ]
  const sites = placeSites(
    [
      { roadwayId: 12, position: '300', geom: [[25, 102]] },
      { roadwayId: '7', position: '420', geom: [['25', '102'] as unknown as Point] },
      { roadwayId: '7', position: '500', geom: [] },
      { roadwayId: 9, position: '1', geom: [[26, 103]] },
    ],
    [
      { id: 12, position: 300, children: null },
      { id: 7, position: 420, children: holes },
    ],
  )
  const [first, second, ...others] = exploredPoints(sites)
  // The hole with a dip of 60 reaches 100 m × cos 60° = 50 m northward, the level one 100 m
  // eastward. Those without a depth or an azimuth add no point.
  expect(first?.map((point) => point.map((degrees) => degrees.toFixed(8)))).toEqual([
    ['25.00000000', '102.00000000'],
    ['25.00044963', '102.00000000'],
    ['25.00000000', '102.00099223'],
  ])
  // Roadway 12 has no holes and gives its site alone; roadway 9, which has no record, gives
  // nothing.
  expect([second, others]).toEqual([[[25, 102]], []])
})
