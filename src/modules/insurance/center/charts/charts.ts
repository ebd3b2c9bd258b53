import type { EChartsCoreOption } from 'echarts/core'
import { bars } from '@/components/charts/options'
import { inUnit } from '../records/lines'
import type { StackedSeries } from './StackedBars.vue'

const palette = [
  ...['#1E88F5', '#F5A623', '#929CA6', '#E87C25', '#27727B', '#FE8463', '#9BCA63', '#FAD860'],
  ...['#F3A43B', '#60C0DD', '#D7504B', '#C6E579', '#F4E001', '#F0805A', '#26C0C0'],
]

/** A bar for each label, in one colour or in its own. */
export function barChart(chart: {
  labels: string[]
  values: (number | string)[]
  unit: string
  color?: string
}): EChartsCoreOption {
  const { labels, values, unit, color } = chart
  const colours = values.map((_, place) => color || (palette[place % palette.length] as string))
  const base = bars({ labels, values, width: 15, colours })
  return {
    ...base,
    xAxis: { ...(base.xAxis as object), axisLabel: { color: '#5c5c5c', interval: 0, rotate: 30, fontSize: 12 } },
    yAxis: { type: 'value', show: false },
    // Labels come from the service: drawn on the canvas, they are text and nothing else.
    tooltip: { trigger: 'axis', confine: true, renderMode: 'richText', formatter: `{b} : {c0}${unit}` },
  }
}

const slices = ['#1E88F5', '#F5A623', '#1DCCFF', '#9FE6B8', '#7C7AFF', '#F5683C']

export interface Part {
  name: string
  value?: number | string | null
}
const LINE = 14
const LINE_LENGTH = 5

/** High enough for the names on either side of a pie, one below the other. */
export function pieHeight(parts: Part[]) {
  const whole = parts.reduce((sum, { value }) => sum + Number(value ?? 0), 0)
  const lines = [0, 0]
  let before = 0
  for (const { name, value } of parts) {
    const side = before + Number(value ?? 0) / 2 < whole / 2 ? 0 : 1
    lines[side] = (lines[side] ?? 0) + Math.ceil(name.length / LINE_LENGTH) + 1
    before += Number(value ?? 0)
  }
  return Math.max(200, Math.max(...lines) * LINE + 24)
}

/** The parts of a whole: their shares inside, their names and figures around them. */
export function pieChart(chart: { parts: Part[]; unit: string; color?: string[] }): EChartsCoreOption {
  const { parts, unit, color = slices } = chart
  const data = parts.map(({ name, value }) => ({ name, value: value || 0 }))
  const figures = parts.map(({ value }) => inUnit(unit)(value) || '--')
  // Without one of the parts, nobody knows the whole.
  const share = figures.includes('--') ? '' : '{d}%'
  const written = ({ name, dataIndex }: { name: string; dataIndex: number }) => `${name}\n${figures[dataIndex]}`
  return {
    color,
    series: [
      {
        type: 'pie',
        radius: [0, 65],
        data,
        // In a narrower part its share would cover the next one's.
        minShowLabelAngle: 30,
        label: { position: 'inner', formatter: share, fontWeight: 300 },
      },
      {
        type: 'pie',
        radius: [10, 55],
        data,
        label: { formatter: written, fontWeight: 300, lineHeight: LINE, overflow: 'break' },
      },
    ],
  }
}

/** The first label on top, as in the legend. Its names come from the service, and stay text in the tooltip too. */
export const stackedBars = (labels: (string | null)[], series: StackedSeries[]): EChartsCoreOption => ({
  grid: { left: '3%', right: '4%', top: '2%', bottom: '2%', containLabel: true },
  tooltip: { trigger: 'axis', axisPointer: { type: 'shadow' }, confine: true, renderMode: 'richText' },
  xAxis: { type: 'value', minInterval: 1 },
  yAxis: {
    type: 'category',
    inverse: true,
    data: labels,
    axisLabel: { color: '#333', fontSize: 14, width: 116, overflow: 'break' },
  },
  series: series.map(({ name, colour, values }) => ({
    name,
    type: 'bar',
    stack: '总量',
    barWidth: '70%',
    itemStyle: { color: colour },
    data: (values ?? []).map((value) => value ?? '-'),
  })),
})
