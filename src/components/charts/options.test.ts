/*
 * Checks the chart options as plain data, without drawing: the name of a day, where the figures of
 * overlaid bars go, and when a line shows its points.
 */
import { expect, it, vi } from 'vitest'
import { areaLine, dayLabel, overlaidBars } from './options'

/** Web views of older iPhones read no blank between the day and the time. */
class StrictDate extends Date {
  /**
   * Turns a text with a blank into an invalid date, so the label only comes out right if the blank
   * is replaced before parsing.
   */
  constructor(value: string | number) {
    super(typeof value === 'string' && value.includes(' ') ? Number.NaN : value)
  }
}

it('names the day of a moment on every phone', () => {
  vi.stubGlobal('Date', StrictDate)
  expect(dayLabel('2026-03-04 08:00:00')).toBe('03-04')
  vi.unstubAllGlobals()
})

it('writes every figure of overlaid bars where none can be taken for another', () => {
  interface Drawn {
    data: ({ value: number; label: { show: boolean } } | number | undefined)[]
    label: { formatter?: (bar: { dataIndex: number }) => string }
  }
  // Builds one row with a bar per value. The series after the bars holds the figures above them,
  // as in "{bar1|60}", and the pattern takes what stands between "|" and "}".
  function figures(...values: (number | undefined)[]) {
    const series = values.map((value) => ({ name: '', colour: '', values: [value] }))
    const { series: drawn } = overlaidBars({ labels: ['青石县'], series, most: 120 }) as { series: Drawn[] }
    const inBars = drawn.flatMap(({ data: [bar] }) => (typeof bar === 'object' && bar.label.show ? bar.value : []))
    const above = drawn[values.length]?.label.formatter?.({ dataIndex: 0 }).match(/(?<=\|)[^}]+/g)
    return { inBars, above }
  }
  expect(figures(120, 60, 30)).toEqual({ inBars: [120, 60, 30], above: null })
  // The middle bar is covered whole by an equal one, so its figure is left out.
  expect(figures(60, 60, 60)).toEqual({ inBars: [60, 60], above: null })
  expect(figures(2, 0, 0)).toEqual({ inBars: [2], above: null })
  // 119 shows 1 of 120 beside 118, about 2 of 230 pixels, where its three digits need 31.
  expect(figures(120, 119, 118)).toEqual({ inBars: [], above: ['118', '119', '120'] })
  expect(figures(120, 1, 1)).toEqual({ inBars: [], above: ['1', '1', '120'] })
  expect(figures(120, undefined, 30)).toEqual({ inBars: [], above: ['30', '--', '120'] })
})

// In the second list 5 has no neighbour with a figure; in the third, 3 and 4 have each other.
it.each([
  [[5], true],
  [[5, '-', 3, 4], true],
  [['-', 3, 4, '-'], false],
])('draws the points of %j where a line alone would hide one: %s', (values, showSymbol) => {
  const drawn = areaLine({ name: '', labels: [], values })
  expect(drawn.series).toEqual([expect.objectContaining({ showSymbol })])
})
