/*
 * Checks exact sums, and the cutting of typed decimals.
 */
import { expect, it } from 'vitest'
import { cutDecimals } from './cutDecimals'
import { completeSumOf, differenceOf, sumOf } from './decimals'

it('adds exactly what services and forms send as numbers', () => {
  expect(sumOf([1.1, '2.2', '', null, undefined, '--'])).toBe('3.3')
  expect(differenceOf('300', 105.1)).toBe('194.9')
  expect(sumOf(['100000000000000000000000', 1])).toBe('100000000000000000000001')
  // A missing or unreadable figure spoils a complete sum, whereas `sumOf` counts it as 0; an empty
  // list has the sum 0 all the same.
  expect([[1.1, '2.2'], [1, '--'], [1, null], []].map(completeSumOf)).toEqual(['3.3', undefined, undefined, '0'])
})

it.each([
  ['12.345', '12.34'],
  ['12.3', '12.3'],
  ['12.', '12.'],
  ['-0.999', '-0.99'],
  ['1.2.3', '1.2'],
  ['', ''],
])('leaves of a typed %s what counts: %s', (typed, left) => expect(cutDecimals(typed)).toBe(left))
