import type { EChartsCoreOption } from 'echarts/core'
import { dateFormat } from '@/common/utils/dateFormat'
import { figureOf } from '@/common/utils/figureOf'
import { momentOf } from '@/common/utils/momentOf'

interface Chart {
  title?: string
  labels: string[]
  values: (number | string)[]
}

const INK = '#5c5c5c'
const DARK = '#1f2d3d'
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

/** A figure without neighbours makes no line: only its point can be seen. */
const hasLonePoint = ({ values }: Chart) =>
  values.some((_, place) => {
    const [before, own, after] = [-1, 0, 1].map((step) => figureOf(values[place + step]) !== undefined)
    return own && !before && !after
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
        showSymbol: hasLonePoint(chart),
        itemStyle: { color: colour },
        data: chart.values,
        lineStyle: { color: colour, width: 2 },
        areaStyle: { color: colour, opacity: 0.15 },
      },
    ],
  }
}

/** How wide a character is below a bar. */
const LETTER = 12

/** Names each of the bars, in the width that it has on a narrow phone and in four lines at most. */
function allNamed(count: number) {
  const width = Math.max(LETTER, Math.min(72, 300 / count - 2))
  const most = 4 * Math.floor(width / LETTER)
  const formatter = (name: string) => (name.length > most ? `${name.slice(0, most - 1)}…` : name)
  return { color: INK, interval: 0, width, overflow: 'break', formatter }
}

/** Bars with their value above them, each in a colour of its own where `colours` are given. */
export function bars(
  chart: Chart & { name?: string; width: number; colour?: string; colours?: string[] },
): EChartsCoreOption {
  const { colour = ACCENT } = chart
  const base = frame(chart)
  // Colours tell the categories apart, so each of them has to be named.
  const axisLabel = allNamed(chart.labels.length)
  return {
    ...base,
    xAxis: chart.colours ? { ...(base.xAxis as object), axisLabel } : base.xAxis,
    yAxis: valueAxis({ minInterval: 1 }),
    series: [
      {
        name: chart.name,
        type: 'bar',
        barMaxWidth: chart.width,
        label: { show: true, position: 'top', color: INK },
        data: chart.values.map((value, index) => ({ value, itemStyle: { color: chart.colours?.[index] ?? colour } })),
      },
    ],
  }
}

export interface BarSeries {
  name: string
  colour: string
  /** One for each label; none where the figure isn't known. */
  values: (number | undefined)[]
}

/** How high a row is: a thumb has to find it. */
export const ROW = 48
/** How high the scale above the first row is. */
export const SCALE = 28
const BAR = 18

/** How wide the longest bar is on a narrow phone. */
const LONGEST = 230
/** How wide a figure is, as it is written. */
const widthOf = (figure: number) => 10 + 7 * String(figure).length

/** Whether each figure finds room in its own bar. One that the next bar covers whole is the same as that one's. */
const fit = (figures: BarSeries['values'], most: number) =>
  figures.every((figure, place) => {
    if (figure === undefined) return false
    const more = figure - (figures[place + 1] ?? 0)
    return !more || (place ? (more / most) * LONGEST >= widthOf(figure) : more > 0)
  })

/**
 * A row for each label. The bars of all series lie over one another, the first one at the back. Its figure stands
 * behind its end, those of the others stand inside their bars. Where bars end too close together, all figures stand
 * above them.
 */
export function overlaidBars(chart: {
  labels: string[]
  series: BarSeries[]
  /** How far the scale reaches. */
  most: number
  hideScale?: boolean
}): EChartsCoreOption {
  const { labels, series, most, hideScale } = chart
  const rows = labels.map((_, row) => series.map(({ values }) => values[row]))
  const fitting = rows.map((figures) => fit(figures, most))
  const usual = { type: 'bar', barWidth: BAR, barGap: '-100%', emphasis: { disabled: true } }
  const category = {
    type: 'category',
    inverse: true,
    data: labels,
    axisTick: { show: false },
    axisLabel: { show: false },
  }

  const bar = ({ name, colour, values }: BarSeries, place: number) => ({
    ...usual,
    name,
    itemStyle: { color: colour },
    label: { position: place ? 'insideRight' : 'right', color: DARK },
    data: values.map((value, row) => {
      const isCovered = place > 0 && value === (rows[row]?.[place + 1] ?? 0)
      return { value, label: { show: fitting[row] && !isCovered } }
    }),
  })
  /** Text above the bars, in a bar that nobody sees and that fills the row: it takes the taps beside a short bar too. */
  const above = (label: object, texts: (string | undefined)[]) => ({
    ...usual,
    yAxisIndex: 1,
    barWidth: '100%',
    itemStyle: { color: 'transparent' },
    label: { show: true, ...label, formatter: ({ dataIndex }: { dataIndex: number }) => texts[dataIndex] ?? '' },
    data: texts.map((text) => (text === undefined ? undefined : most)),
  })
  const colours = series.map(({ colour }, place) => [
    `bar${place}`,
    { backgroundColor: colour, color: DARK, padding: [1, 5], borderRadius: 3 },
  ])
  const figuresIn = (figures: BarSeries['values']) =>
    figures
      .map((figure, place) => `{bar${place}|${figure ?? '--'}}`)
      .reverse()
      .join(' ')

  return {
    animation: false,
    // In the same place with and without a scale, as parts of one chart have to be.
    grid: { left: 4, right: 32, top: hideScale ? 0 : SCALE, bottom: 0, outerBoundsMode: 'none' },
    xAxis: valueAxis({ minInterval: 1, position: 'top', max: most, ...(hideScale && { axisLabel: { show: false } }) }),
    yAxis: [
      { ...category, axisLine: { lineStyle: { color: LINE } } },
      { ...category, show: false },
    ],
    series: [
      ...series.map(bar),
      above(
        { position: 'insideTopRight', offset: [5, -4], rich: Object.fromEntries(colours) },
        rows.map((figures, row) => (fitting[row] ? undefined : figuresIn(figures))),
      ),
      above({ position: 'insideTopLeft', offset: [-5, -4], color: INK, width: 190, overflow: 'truncate' }, labels),
    ],
  }
}
