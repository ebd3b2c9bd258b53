import type { EChartsCoreOption } from 'echarts/core'
import { figureOf } from '@/common/utils/figureOf'
import type { ProblemTypeCount } from '../api'

const palette = [
  ...['#00BAFF', '#F5A624', '#C0C4CC', '#A1CBFA', '#8A4FD7'],
  ...['#F6504D', '#9ACF60', '#38E4EF', '#889FD5'],
]
const INK = '#5c5c5c'
const LINE = '#e7ebf0'

/** How many characters a line of the legend has, and how high an entry is. */
const LETTERS = 10
const [ENTRY, TEXT_LINE] = [8, 15]

const nameOf = ({ err_type_name }: ProblemTypeCount, place: number) => `${place + 1}-${err_type_name || '未知类型'}`

/** How high the chart has to be for its legend. */
export const chartHeight = (types: ProblemTypeCount[]) => {
  const lines = types.reduce((sum, type, place) => sum + Math.ceil(nameOf(type, place).length / LETTERS), 0)
  return Math.max(220, 50 + lines * TEXT_LINE + types.length * ENTRY)
}

/** How many problems there are of each type: a series of one bar for each, so that the legend names them. */
export const typeBars = (types: ProblemTypeCount[]): EChartsCoreOption => ({
  title: {
    text: '问题数趋势统计',
    left: 'center',
    top: 8,
    textStyle: { fontSize: 14, fontWeight: 'normal', color: INK },
  },
  // The chart escapes the names by itself; what a function wrote would be markup.
  tooltip: {
    trigger: 'axis',
    axisPointer: { type: 'shadow' },
    confine: true,
    extraCssText: 'max-width: 220px; white-space: normal',
  },
  legend: {
    orient: 'vertical',
    right: 0,
    top: 'middle',
    itemGap: ENTRY,
    itemWidth: 10,
    itemHeight: 6,
    textStyle: { fontSize: 12, lineHeight: TEXT_LINE, color: INK, width: LETTERS * 12, overflow: 'break' },
  },
  grid: { left: 0, right: '42%', top: 40, bottom: 8, containLabel: true },
  xAxis: {
    type: 'category',
    data: types.map((_, place) => String(place + 1)),
    axisLabel: { color: INK, fontSize: 11 },
    axisLine: { lineStyle: { color: LINE } },
    axisTick: { show: false },
  },
  yAxis: {
    type: 'value',
    minInterval: 1,
    axisLabel: { color: INK, fontSize: 11 },
    splitLine: { lineStyle: { color: LINE } },
  },
  series: types.map((type, place) => ({
    name: nameOf(type, place),
    type: 'bar',
    barWidth: 8,
    // Each series has one bar, alone in its category.
    barGap: '-100%',
    itemStyle: { color: palette[place] },
    data: [[place, figureOf(type.err_type_count) ?? '-']],
  })),
})
