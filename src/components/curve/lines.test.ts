/*
 * Checks how readings become a line, how the line is thinned out, which points get a dot and what
 * the largest value is. Most tests build a line with linesOf, pass it through between, and look at
 * the points or hand them on to dotsOf.
 */
import { expect, it } from 'vitest'
import { between, dotsOf, largestOf, linesOf } from './lines'

/**
 * Readings start at midnight. The hour has a fixed leading zero, so the series must stay under ten
 * hours; 3000 readings at 10 seconds end before 08:20.
 */
const series = (values: (number | string | null)[], seconds = 10) => ({
  name: '甲烷',
  data: values.map((y, index) => ({
    x: `2026-12-23 0${Math.floor((index * seconds) / 3600)}:${String(Math.floor((index * seconds) / 60) % 60).padStart(2, '0')}:${String((index * seconds) % 60).padStart(2, '0')}`,
    y,
  })),
})

// The two readings of 10:00:00 leave one place, and the text "3" becomes a number. The last
// reading makes the reader work out a new midnight.
it('keeps the last of several readings of one moment, and tells a gap from a zero', () => {
  const at = (x: string, y: number | string | null) => ({ x, y })
  const [line] = linesOf([
    {
      name: '甲烷',
      data: [
        at('2026-12-23 10:00:00', 1),
        at('2026-12-23 10:00:00', '3'),
        at('2026-12-23 10:01', 0),
        at('2026-12-24 00:00:00', null),
      ],
    },
  ])
  expect([...(line?.values ?? [])]).toEqual([3, 0, Number.NaN])
  expect(new Date(line?.moments[2] ?? 0)).toEqual(new Date(2026, 11, 24))
})

// 3000 readings make columns of 18, so 167 columns with at most two points each: 334 at most.
it('loses no peak and no dip, however far it is thinned out', () => {
  const values = Array.from({ length: 3000 }, () => 0.3)
  values[1777] = 1.9
  values[2001] = 0
  const [line] = linesOf([series(values)])
  if (!line) throw new Error('no line')
  const points = between(line, 0, Infinity)
  expect(points.length).toBeLessThan(900)
  expect(points.map(([, value]) => value)).toEqual(expect.arrayContaining([1.9, 0]))
  expect(points.map(([, , place]) => place)).toEqual([...points.map(([, , place]) => place)].sort((a, b) => a - b))

  // Eight readings need no thinning, so all stay, with one neighbour beyond each edge: 1774 and
  // 1781.
  const close = between(line, line.moments[1775] ?? 0, line.moments[1780] ?? 0)
  expect(close.map(([, , place]) => place)).toEqual([1774, 1775, 1776, 1777, 1778, 1779, 1780, 1781])
})

// A run gets a dot if it lasts no longer than 1/170 of the window. Six hours allow about 127
// seconds, so the half minute gets one; in the last case 20 seconds allow 0.12, and a pair 5
// seconds apart is a line.
it.each<[string, (number | null)[], peaks: number[]]>([
  ['a reading between two gaps', [0.3, 0.3, null, 1.5, null, 0.3, 0.3], [1.5]],
  ['the only one', [1.5], [1.5]],
  ['the last one', [0.3, 0.3, null, 1.5], [1.5]],
  ['one of thousands', Array.from({ length: 5000 }, (_, place) => (place === 2500 ? 1.5 : null)), [1.5]],
  [
    'half a minute within hours',
    Array.from({ length: 4320 }, (_, place) => (place > 2160 && place < 2167 ? (place === 2163 ? 1.5 : 0.3) : null)),
    [1.5],
  ],
  ['none of a line', [0.3, 0.3, null, 0.4, 0.4], []],
])('makes a dot of %s', (_, values, peaks) => {
  const [line] = linesOf([series(values, 5)])
  if (!line) throw new Error('no line')
  const [from, to] = [line.moments[0] ?? 0, line.moments[line.moments.length - 1] ?? 0]
  const points = between(line, from, to)
  expect([...dotsOf(points, from, to)].map((place) => points[place]?.[1])).toEqual(peaks)
})

// Spreading this many values into Math.max could exceed the limit on arguments.
it('finds the largest of a hundred thousand values', () => {
  const values = new Float64Array(200_000).fill(1)
  values[150_000] = 12.34
  expect(largestOf([{ name: '', moments: values, values, notes: {} }])).toBe(12.34)
})
