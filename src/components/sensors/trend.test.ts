/*
 * Checks the paths, scale and times that trendOf makes of a few readings, with places in percent
 * from the top left, so that y is 0 at the top.
 */
import { expect, it } from 'vitest'
import { trendOf } from './trend'

const points = (...values: (number | string | null)[]) =>
  values.map((timeCount, index) => ({ time: `2026-12-23 0${index}:30:00`, timeCount }))

// The highest reading, 0.4, gives steps of 0.1 and fills the height: 0.2 lies at 50 and 0.1 at 75.
it('draws the readings on a round scale from 0', () => {
  const { line, area, scale, times } = trendOf(points(0.2, '0.4', 0.1), false)
  expect(line).toBe('M0 50L50 0L100 75')
  expect(area).toBe('M0 50L50 0L100 75V100H0Z')
  expect(scale.map(({ text }) => text)).toEqual(['0.0', '0.1', '0.2', '0.3', '0.4'])
  expect(times).toEqual(['00:30', '01:30', '02:30'])
})

// H moves on at the old height before V jumps to the new one.
it('holds what a switch has told until it tells something else', () => {
  expect(trendOf(points(1, 0, 1), true).line).toBe('M0 0H50V100H100V0')
})

// In the second case the last three of 303 points span 0.66 percent of the width, less than SHORT,
// so a dot marks the peak of 2 besides the line.
it.each([
  ['readings between gaps', [1, null, 1, 1, null, 0], 'M40 0L60 0', 'M0 0h0M100 100h0'],
  [
    'a peak that is too short for a line',
    [...Array(300).fill(null), 0, 2, 1],
    'M99.34 100L99.67 0L100 50',
    'M99.67 0h0',
  ],
  ['a single reading', [1], '', 'M50 0h0'],
  ['readings of 0', [0, 0], 'M0 100L100 100', ''],
  ['readings below 0', [-2, 2], 'M0 100L100 0', ''],
  ['no reading', [], '', ''],
])('copes with %s', (_, values, line, dots) => {
  expect(trendOf(points(...values), false)).toMatchObject({ line, dots })
})
