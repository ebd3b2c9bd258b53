import type { EChartsCoreOption } from 'echarts/core'
import { figureOf } from '@/common/utils/figureOf'
import { bars } from '@/components/charts/options'
import type { BarAnswer, PieAnswer } from '../api'

const BLUE = '#53a8ff'
/** A long name takes several lines, rather than the page beyond the screen. */
const tooltip = { confine: true, extraCssText: 'max-width: 100%; white-space: normal; overflow-wrap: anywhere' }
/** From the lowest risk level to the highest. */
const levelColours = ['#53a8ff', '#f8db19', '#f89f19', '#f56a6a', '#91c7ae', '#749f83', '#ca8622']
const manyColours = [
  ...['#a0e792', '#a0f598', '#8df4a5', '#72e4aa', '#72d6bf', '#7ec6cc', '#849ed6', '#7e87d9'],
  ...['#7c75da', '#8067d8', '#6d4fd8', '#ce5fc8', '#c34fce', '#c24dce', '#c43f8a', '#d6469c'],
  ...['#e95589', '#ec727d', '#f0926e', '#edb066', '#f6e63c', '#e0cb6e', '#dac0a7', '#c3d59f'],
]
const dangerColours = ['#f29961', '#18e79b', '#e15d68', '#407fff', '#c24dce', '#edb066', '#f6e63c', '#a0e792']

/** Colours that lie far apart. They repeat where there are too few. */
export function spreadColours(count: number) {
  const step = Math.max(1, Math.floor(manyColours.length / count))
  return Array.from({ length: count }, (_, place) => manyColours[(place * step) % manyColours.length] as string)
}
export const coloursOfLevels = (count: number) =>
  count > levelColours.length ? spreadColours(count) : levelColours.slice(0, count)

export function barChart({ titles, values }: BarAnswer, areLevels: boolean): EChartsCoreOption {
  const labels = (titles ?? []).map((title) => title ?? '')
  return {
    ...bars({
      labels,
      values: labels.map((_, place) => values?.[place] ?? '-'),
      width: 30,
      colours: areLevels ? coloursOfLevels(labels.length) : labels.map(() => BLUE),
    }),
    tooltip: { ...tooltip, trigger: 'axis' },
  }
}

const LINE = 10
/** A long name goes on in a second line. */
const wrapped = (name: string) => (name.length < LINE ? name : `${name.slice(0, LINE)}\n${name.slice(LINE)}`)

/** The labels of small slices may all stand on one side. */
export function pieHeight({ names }: PieAnswer) {
  const lines = (names ?? []).reduce((sum, name) => sum + Math.ceil((name ?? '').length / LINE), 0)
  return Math.max(220, 20 + 17 * lines)
}

/** Names without any figures share the pie equally, and say so. */
export function pieChart({ names, values }: PieAnswer, areRisks: boolean): EChartsCoreOption {
  const known = (names ?? []).map((name) => name ?? '')
  const hasFigures = Boolean(values?.length)
  const slices = hasFigures
    ? (values ?? []).map(({ name, value }) => ({ name: name ?? '', value: figureOf(value) ?? '-' }))
    : known.map((name) => ({ name, value: 1 }))
  const color = areRisks ? spreadColours(known.length || slices.length) : dangerColours
  const told = (value: unknown) => (hasFigures ? value : '--')
  return {
    color,
    // In a template, the chart escapes the names by itself.
    tooltip: { ...tooltip, formatter: `{a} <br/>{b} : ${hasFigures ? '{c} ({d}%)' : '--'}` },
    series: [
      {
        name: areRisks ? '风险类型' : '隐患类型',
        type: 'pie',
        radius: 60,
        minAngle: 1,
        startAngle: 0,
        itemStyle: { borderColor: '#fff', borderWidth: slices.length > 1 ? 2 : 0 },
        labelLine: { length: 10, length2: 4 },
        label: {
          color: '#333',
          fontSize: 12,
          lineHeight: 15,
          alignTo: 'edge',
          edgeDistance: 4,
          overflow: 'break',
          formatter: ({ name, value }: { name: string; value: unknown }) => `${wrapped(name)} : ${told(value)}`,
        },
        data: slices,
      },
    ],
  }
}
