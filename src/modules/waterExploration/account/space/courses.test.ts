/*
 * Checks which courses each hole gets from its designed figures and its measured stations, and
 * when it counts as incomplete.
 */
import { expect, it } from 'vitest'
import { drawnHoles } from './courses'

const hole = (id: number, fields = {}) => ({ id, name: `${id}#`, designdepth: '50', azimuth: 90, dip: 0, ...fields })
const station = { deep: 10, holeAzimuth: 45, holeObliquity: 10 }

it('draws of each hole what is known of it, and says where figures are missing', () => {
  const holes = [hole(1), hole(2), hole(3, { azimuth: null }), hole(4), ...[5, 6, 7, 8, 9, 10].map((id) => hole(id))]
  // Ids match as text, so '1' finds hole 1. Path 99 belongs to no hole and is ignored. Hole 2 has
  // no stations, which is not incomplete; hole 4 has one without a depth, which is.
  const drawn = drawnHoles(holes, [
    { id: '1', points: [station] },
    { id: 2, points: [] },
    { id: 4, points: [station, { ...station, deep: '' }] },
    { id: 99, points: [station] },
  ])
  expect(
    drawn.slice(0, 4).map(({ designed, measured, isIncomplete }) => [designed?.length, measured?.length, isIncomplete]),
  ).toEqual([
    [2, 2, false],
    [2, undefined, false],
    [undefined, undefined, true],
    [2, undefined, true],
  ])
  expect(drawn[0]?.designed?.[1]?.east).toBe(50)
  // There are nine colours, so the tenth hole starts again with the first.
  expect(drawn[9]?.colour).toBe(drawn[0]?.colour)
})
