/*
 * Checks both outcomes of `labelsOf`: days when the times of day are equal, otherwise the times.
 */
import { expect, it } from 'vitest'
import { labelsOf } from './trend'

it.each([
  ['2025-03-04T09:30', '2025-03-05T09:30', ['03-04', '03-05']],
  ['2025-03-04T09:30', '2025-03-04T10:30', ['09:30', '10:30']],
])('tells the values of %s and %s apart', (first, second, labels) => {
  expect(labelsOf([new Date(first), new Date(second)])).toEqual(labels)
})
