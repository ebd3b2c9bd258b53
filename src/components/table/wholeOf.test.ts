/*
 * Each figure is rounded before the sum: 1.6, '2.2' and 0 make 2 + 2 + 0 = 4.
 */
import { expect, it } from 'vitest'
import { wholeOf } from './wholeOf'

it.each([
  [[1.6, '2.2', 0], 4],
  [[1, null], undefined],
  [['', 3], undefined],
  [[], 0],
])('%j are %s in all', (figures, whole) => {
  expect(wholeOf(figures)).toBe(whole)
})
