import type { EChartsCoreOption } from 'echarts/core'
import { figureOf } from '@/common/utils/figureOf'
import type { IndexRow } from '../api'

/** By the places of the slices, in the chart and in its legend. */
const palette = [
  ...['#F1594B', '#47AEF3', '#F5A623', '#7C7AFF', '#A8B1C3', '#4BB3F4', '#38E4EF', '#00BE8D'],
  ...['#9ACF60', '#F8CC3A', '#D05DD8', '#8A4FD7', '#2C4C9F', '#889FD5', '#A1CBFA', '#DDE0E7'],
]
export const colourOf = (place: number) => palette[place % palette.length]

/** How many mines have each value of a trait. */
export const ringChart = (items: IndexRow[]): EChartsCoreOption => ({
  // A template, whose names the chart escapes; what a function wrote would be markup.
  tooltip: { trigger: 'item', confine: true, formatter: '{b} : {d}% <br/> {c}' },
  series: [
    {
      type: 'pie',
      radius: ['50%', '75%'],
      startAngle: 135,
      clockwise: false,
      minAngle: 20,
      itemStyle: { borderColor: '#fff', borderWidth: 1 },
      label: { formatter: '{c}座', color: '#333', fontSize: 12 },
      labelLine: { length: 12, length2: 12 },
      // By itself the chart gives equal names one colour, and all after them others than the legend has.
      data: items.map(({ indexName, indexNum }, place) => ({
        name: indexName || '--',
        value: figureOf(indexNum) ?? '-',
        itemStyle: { color: colourOf(place) },
      })),
    },
  ],
})
