import type { EChartsCoreOption } from 'echarts/core'
import { figureOf } from '@/common/utils/figureOf'
import type { ExpertTypeCount } from '../api'

const palette = ['#5AA2E7', '#00BAFF', '#F5A624', '#F15A4C', '#7C7AFF', '#D8DBE1', '#20A824', '#A8B2C4']
const INK = '#5c5c5c'
/** The height of a row, large enough for a thumb. */
const ROW = 44
/** The height of the scale below the last row. */
const SCALE = 32
/** The width of a character in pixels. */
const LETTER = 12
/** The name of a type has up to three lines of eight characters. */
const LETTERS = 24

/** The type with the fewest experts comes first: the chart draws its bars from the bottom up. */
export const inOrder = (types: ExpertTypeCount[]) =>
  [...types].sort((one, other) => (figureOf(one.indexNum) ?? -1) - (figureOf(other.indexNum) ?? -1))

export const chartHeight = (types: ExpertTypeCount[]) => types.length * ROW + SCALE

const namesOf = (types: ExpertTypeCount[]) => ({
  type: 'category',
  data: types.map(({ indexName }) => indexName || '--'),
  triggerEvent: true,
  axisLine: { show: false },
  axisTick: { show: false },
  splitArea: { show: true, areaStyle: { color: ['transparent', '#fafbfc'] } },
  axisLabel: {
    color: INK,
    fontSize: LETTER,
    interval: 0,
    width: (LETTERS / 3) * LETTER,
    overflow: 'break',
    formatter: (name: string) => (name.length > LETTERS ? `${name.slice(0, LETTERS - 1)}…` : name),
  },
})
const figures = {
  type: 'value',
  minInterval: 1,
  splitNumber: 3,
  splitLine: { show: false },
  axisLabel: { color: INK, fontSize: 11 },
}

/** An invisible bar over the whole row takes the tap: the bar of a single expert would be too short for a thumb. */
const wholeRows = (types: ExpertTypeCount[]) => ({
  type: 'bar',
  xAxisIndex: 1,
  yAxisIndex: 1,
  barWidth: '100%',
  itemStyle: { color: 'transparent' },
  emphasis: { disabled: true },
  data: types.map(() => 1),
})

/** How many experts there are of each type; takes the types in their order. */
export const expertBars = (types: ExpertTypeCount[]): EChartsCoreOption => ({
  // A growing bar would miss the first tap.
  animation: false,
  grid: { left: 4, right: 44, top: 0, bottom: 4, containLabel: true },
  xAxis: [figures, { type: 'value', max: 1, show: false }],
  yAxis: [namesOf(types), { type: 'category', data: types.map((_, place) => place), show: false }],
  series: [
    {
      type: 'bar',
      barWidth: 12,
      label: { show: true, position: 'right', color: INK, fontSize: 12 },
      data: types.map(({ indexNum }, place) => ({
        value: figureOf(indexNum) ?? '-',
        itemStyle: { color: palette[place % palette.length] },
      })),
    },
    wholeRows(types),
  ],
})
