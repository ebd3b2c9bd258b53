/*
 * Checks the chart options as plain objects, without drawing, and mounts the pie component with
 * stubs to see whether it would draw at all.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { barChart, pieChart, pieHeight } from './charts'
import PartsPie from './PartsPie.vue'

it('gives each bar a colour of its own, from the first one again where they end', () => {
  // One value more than the palette has colours: place 15 gives 15 % 15 = 0, the first colour
  // again.
  const values = Array.from({ length: 16 }, (_, index) => index)
  const { series } = barChart({ labels: values.map(String), values, unit: '元' }) as {
    series: { data: { itemStyle: { color: string } }[] }[]
  }
  const colours = series[0]?.data.map(({ itemStyle }) => itemStyle.color) ?? []
  expect([new Set(colours).size, colours[15]]).toEqual([15, colours[0]])
})

// A 0 is a known figure, so the shares stay. An undefined part reads "--" and takes the shares
// from all slices.
it.each([
  [0, '{d}%', '0人'],
  [undefined, '', '--'],
])('tells the figures around a whole, and its shares only where all parts are known: %j', (value, share, figure) => {
  const parts = [
    { name: '采矿', value: 3 },
    { name: '机电', value },
  ]
  const { series } = pieChart({ parts, unit: '人' }) as unknown as {
    series: [{ label: { formatter: string } }, { label: { formatter: (part: object) => string } }]
  }
  expect(series[0].label.formatter).toBe(share)
  expect(series[1].label.formatter({ name: '机电', dataIndex: 1 })).toBe(`机电\n${figure}`)
})

it('makes room for all names of a pie, also where small parts crowd at one side', () => {
  const parts = ['本科', ...Array.from({ length: 9 }, (_, index) => `其他专业技术${index}`)]
  // The first part's middle, 450, lies below half of 909, so the nine others share one side. Each
  // name has 7 characters: 2 lines and a spare one, hence 27 lines of 14.
  const crowded = parts.map((name, place) => ({ name, value: place ? '1' : 900 }))
  expect(pieHeight(crowded.slice(0, 2))).toBe(200)
  expect(pieHeight(crowded)).toBeGreaterThan(9 * 3 * 14)
})

// Zeros as text or number leave nothing to draw; one part above zero is enough.
it.each([
  [['0', 0], false],
  [['0', '2'], true],
])('draws parts of %j: %j', (values, isDrawn) => {
  const parts = values.map((value) => ({ name: '采矿', value }))
  const pie = mount(PartsPie, {
    props: { parts, unit: '人' },
    global: { stubs: { ChartsBase: true, VxNoResult: true } },
  })
  expect(pie.find('charts-base-stub').exists()).toBe(isDrawn)
})
