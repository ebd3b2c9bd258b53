/*
 * Checks the history of a machine: the time window of an alarm search, and the way of an answer
 * through `readingsIn` into the chart options of `curveOf`. The chart itself is never drawn; the
 * tests look at the series and the axis labels.
 */
import { expect, it } from 'vitest'
import { curveOf } from './curve'
import { readingsIn } from './readings'
import { lastWeekIn, monthOf } from './windows'

it.each([
  [3, '2026-03-01 00:00'],
  [20, '2026-03-13 10:00'],
])('begins a search for alarms within the month, on its day %i', (day, start) => {
  // Months count from 0, so 2 is March. Seven days before the 20th at 10:00 is the 13th at 10:00;
  // before the 3rd it would be in February, so the start is held at the first of March.
  const now = Number(new Date(2026, 2, day, 10))
  const month = monthOf(now)
  expect(lastWeekIn(month, now).start).toBe(start)
  expect(month.last).toEqual(new Date(2026, 2, 31, 23, 59))
})

const moment = Number(new Date(2026, 2, 4, 8, 5))
const curveFrom = (data: object[]) => {
  const readings = readingsIn({ code: 200, data })
  // Makes a refused answer fail the test here, and narrows the type for `curveOf`.
  if (!readings) throw new Error('refused')
  return curveOf(readings, 'Pa') as {
    series: [{ data: [string, number][]; showSymbol: boolean }]
    yAxis: { axisLabel: { formatter: (place: number) => string } }
  }
}

it('writes values with three decimals, and leaves a gap where none was read', () => {
  const { series } = curveFrom([12.34567, '5', null, ''].map((value) => ({ value, time: moment })))
  expect(series[0].data.map(([value]) => value)).toEqual(['12.346', '5.000', '-', '-'])
})

it.each([
  [2, true],
  [3, false],
])('draws dots where no line reaches a reading: a gap in every %i places, %s', (each, dots) => {
  // 120 readings are above the limit of 60 for dots, so only a lone reading can bring them. A gap
  // in every 2 places leaves each reading alone; in every 3, readings stand in pairs that a line
  // joins.
  const data = Array.from({ length: 120 }, (_, place) => ({ value: place % each ? 1 : null, time: moment }))
  expect(curveFrom(data).series[0].showSymbol).toBe(dots)
})

// One moment in seconds, as a number and as text, in milliseconds, and written out: all must give
// the same label.
it.each([moment / 1000, String(moment / 1000), moment, '2026-03-04 08:05:00'])('reads the time %s', (time) => {
  expect(curveFrom([{ value: 1, time }]).yAxis.axisLabel.formatter(0)).toBe('03-04 08:05')
})

it('draws a day of readings without losing its one peak', () => {
  // One reading for each second of a day. Fewer than 400 points may remain, yet the peak must be
  // among them and keep its original place, 54,321.
  const data = Array.from({ length: 86_400 }, (_, second) => ({ value: second === 54_321 ? 9 : 1, time: second }))
  const [{ data: points }] = curveFrom(data).series
  expect(points.length).toBeLessThan(400)
  expect(points).toContainEqual(['9.000', 54_321])
})

it('takes a code of another type for a refusal', () => {
  expect(readingsIn({ code: '200', data: [] })).toBeUndefined()
})
