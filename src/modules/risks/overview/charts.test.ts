/*
 * Checks the colours and the labels of the overview's charts at their limits.
 */
import { expect, it } from 'vitest'
import { coloursOfLevels, pieChart, spreadColours } from './charts'

it('tells levels apart, however many there are', () => {
  // Eight levels exceed the seven level colours, so 24 colours / 8 gives a step of 3 and places 0
  // and 3 come first. With 25 the step is 1, and the last one wraps round to place 0.
  expect(coloursOfLevels(2)).toEqual(['#53a8ff', '#f8db19'])
  expect(coloursOfLevels(8).slice(0, 2)).toEqual(['#a0e792', '#72e4aa'])
  expect(spreadColours(25)[24]).toBe('#a0e792')
})

it('invents no figures for names without any', () => {
  interface Slices {
    series: { data: { name: string; value: number }[]; label: { formatter: (slice: object) => string } }[]
  }
  const drawn = ({ series: [pie] }: Slices) => pie?.data.map((slice) => pie.label.formatter(slice))
  const names = ['瓦斯', '顶板']
  // Each slice has the value 1 here, which only sets its size, so the label must not show it.
  expect(drawn(pieChart({ names, values: [] }, true) as unknown as Slices)).toEqual(['瓦斯 : --', '顶板 : --'])
  const values = [
    { name: '瓦斯', value: '3' },
    { name: '顶板', value: null },
  ]
  expect(drawn(pieChart({ names, values }, true) as unknown as Slices)).toEqual(['瓦斯 : 3', '顶板 : -'])
})
