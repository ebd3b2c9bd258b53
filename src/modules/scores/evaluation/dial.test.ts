/*
 * Checks colours at and just below the limits, for numbers, text and null.
 */
import { expect, it } from 'vitest'
import { colourOf } from './dial'

it.each([
  [90, '#129BF5'],
  ['89.9', '#FFB40C'],
  [74, '#F39826'],
  [59, '#F15A4A'],
  [null, '#F15A4A'],
])('a score of %s is written in %s', (score, colour) => {
  expect(colourOf(score)).toBe(colour)
})
