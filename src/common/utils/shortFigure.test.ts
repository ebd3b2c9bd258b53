/*
 * Checks rounding to two decimals, and what is written for tiny figures, other texts and nothing.
 */
import { expect, it } from 'vitest'
import { shortFigure } from './shortFigure'

// 0.004 would round to 0, hence "<0.01"; "5.10" keeps its zero.
it.each([
  [86.33333333333333, '86.33'],
  ['12345678.123456', '12345678.12'],
  [5, '5'],
  ['5.10', '5.10'],
  [0, '0'],
  [0.004, '<0.01'],
  [1e-7, '<0.01'],
  [-0.004, '>-0.01'],
  [-1.239, '-1.24'],
  ['0.25%CH4', '0.25%CH4'],
  ['86.333 / 100', '86.333 / 100'],
  [' ', '--'],
  [null, '--'],
  [undefined, '--'],
])('writes %s as %s', (value, text) => expect(shortFigure(value)).toBe(text))
