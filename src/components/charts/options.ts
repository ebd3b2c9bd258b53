import type { EChartsCoreOption } from 'echarts/core'
import { dateFormat } from '@/common/utils/dateFormat'
import { momentOf } from '@/common/utils/momentOf'

interface Chart {
  title?: string
  labels: string[]
  values: (number | string)[]
}

const INK = '#5c5c5c'
const LINE = '#e7ebf0'
const ACCENT = '#1e88f5'

/** How a chart names a day. */
export const dayLabel = (moment: string | number) => dateFormat(momentOf(moment), 'MM-dd')

const frame = ({ title, labels }: Chart): EChartsCoreOption => ({
  title: title
    ? { text: title, left: 'center', textStyle: { fontSize: 14, fontWeight: 'normal', color: INK } }
    : undefined,
  grid: { left: 8, right: 16, top: title ? 40 : 28, bottom: 4, containLabel: true },
  xAxis: {
    type: 'category',
    data: labels,
    axisLabel: { color: INK },
    axisLine: { lineStyle: { color: LINE } },
    axisTick: { show: false },
  },
})

const valueAxis = (extras: object) => ({
  type: 'value',
  axisLabel: { color: INK },
  splitLine: { lineStyle: { color: LINE } },
  ...extras,
})

/** A smooth line over a shaded area. Values are shares between 0 and 1 when `percent` is set. */
export function areaLine(chart: Chart & { name: string; percent?: boolean; colour?: string }): EChartsCoreOption {
  const { colour = ACCENT } = chart
  const whole = { minInterval: 1, splitNumber: 3 }
  const percent = { min: 0, max: 1, axisLabel: { color: INK, formatter: (value: number) => `${value * 100}%` } }
  return {
    ...frame(chart),
    yAxis: valueAxis(chart.percent ? percent : whole),
    series: [
      {
        name: chart.name,
        type: 'line',
        smooth: true,
        showSymbol: false,
        data: chart.values,
        lineStyle: { color: colour, width: 2 },
        areaStyle: { color: colour, opacity: 0.15 },
      },
    ],
  }
}

/** Bars with their value above them, each in a colour of its own where `colours` are given. */
export function bars(chart: Chart & { name?: string; width: number; colours?: string[] }): EChartsCoreOption {
  const base = frame(chart)
  // Colours tell the categories apart, so each of them has to be named.
  const allNamed = { color: INK, interval: 0, width: 72, overflow: 'break' }
  return {
    ...base,
    xAxis: chart.colours ? { ...(base.xAxis as object), axisLabel: allNamed } : base.xAxis,
    yAxis: valueAxis({ minInterval: 1 }),
    series: [
      {
        name: chart.name,
        type: 'bar',
        barWidth: chart.width,
        label: { show: true, position: 'top', color: INK },
        data: chart.values.map((value, index) => ({ value, itemStyle: { color: chart.colours?.[index] ?? ACCENT } })),
      },
    ],
  }
}
