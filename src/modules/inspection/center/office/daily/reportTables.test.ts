/*
 * Checks the total row of the report tables.
 */
import { expect, it } from 'vitest'
import { reportKinds, totalOf } from './reportTables'

it('adds rounded values, but none where one is missing', () => {
  const rows = [2.4, '2.5', 3].map((takeSum, place) => ({ takeSum, returnSum: place ? 1 : null, useSum: 0 }))
  // Rounded first, 2 + 3 + 3 make 8. One null is enough for "--".
  expect(totalOf(reportKinds.blasting, rows)).toEqual(['合计', '8', '--', '0'])
  expect(totalOf(reportKinds.digging, [])).toEqual(['合计', '0', '0'])
})
