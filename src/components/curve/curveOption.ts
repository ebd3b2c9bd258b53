import type { EChartsCoreOption } from 'echarts/core'
import { dateFormat } from '@/common/utils/dateFormat'
import { shortFigure } from '@/common/utils/shortFigure'
import type { HorizontalChartParams } from './curves'
import { between, dotsOf, type Line, largestOf, type Point } from './lines'

/** The limits of a single sensor: hidden until the user asks for them. */
const LIMITS = ['报警值', '断电值']
const isLimit = ({ name }: { name: string }) => LIMITS.includes(name)

/** What differs between the curves of an authority and those of a mine. */
export interface CurveLook {
  /** The colours of all lines but the first. */
  colours: string[]
  /** How much height the legend takes with three lines or four, and with more. */
  legend: [few: string, many: string]
  /** The lines that show only once the user asks for them. */
  hidden: string[]
  axes?: { x: string; y: string }
}
const usual: CurveLook = {
  colours: ['#62d1de', '#54d6b6', '#a6db69', '#ffd454', '#ffa361', '#d1d1d1'],
  legend: ['18%', '28%'],
  hidden: LIMITS,
}
const NORMAL = { line: '#52C066', area: 'rgba(0, 255, 10, 0.17)' }
const ABNORMAL = { line: '#EB3B41', area: 'rgba(255, 0, 0, 0.17)' }

/** The height of the legend. */
function topOf(lines: Line[], [few, many]: CurveLook['legend']) {
  const [, second, third] = lines
  if (lines.length < 3 || second?.name === '报警值' || third?.name === '断电值') return '15%'
  return lines.length < 5 ? few : many
}

const vertical = (colours: [offset: number, color: string][]) => ({
  type: 'linear',
  x: 0,
  y: 0,
  x2: 0,
  y2: 1,
  colorStops: colours.map(([offset, color]) => ({ offset, color })),
})

const axis = {
  axisLine: { show: true, lineStyle: { color: '#D8D8D8' } },
  axisTick: { show: false },
  axisLabel: { color: '#262B2E', hideOverlap: true },
  nameTextStyle: { color: '#5c5c5c' },
}

interface Pointed {
  seriesIndex: number
  data: Point
  color: string
}

/** Elements, since the chart library draws a plain string as markup. */
function tipFor(lines: Line[]) {
  return (pointed: Pointed[]) => {
    const tip = document.createElement('div')
    const write = (text: string, colour = 'transparent') => {
      const row = document.createElement('div')
      row.textContent = text
      Object.assign(row.style, { paddingLeft: '6px', borderLeft: `3px solid ${colour}` })
      tip.append(row)
    }
    write(`时间:${dateFormat(pointed[0]?.data[0], 'yyyy-MM-dd hh:mm')}`)
    for (const { seriesIndex, data, color } of pointed) {
      const [, value, place] = data
      const note = lines[seriesIndex]?.notes[place]
      write(
        `监测值:${Number.isNaN(value) ? '暂无数据值' : shortFigure(value)}\u00a0\u00a0${note ?? '暂无数据值'}`,
        color,
      )
    }
    return tip
  }
}

/** Whoever compares several sensors sees no limits: they belong to one of them. */
export const linesShown = (lines: Line[], compares: boolean) =>
  compares ? lines.filter((line) => !isLimit(line)) : lines

/** More dots than this would lie on each other. */
const APART = 60
const SMALL_DOT = 2
const DOT = 5
/** Nothing to see, but the chart library still makes a dot of it under the finger. */
const NO_DOT = 0.01

const windowOf = (lines: Line[]) => ({
  min: Math.min(...lines.map(({ moments }) => moments[0] ?? Infinity)),
  max: Math.max(...lines.map(({ moments }) => moments[moments.length - 1] ?? -Infinity)),
})

/** A part of the whole window, in percent. */
export interface Zoom {
  start: number
  end: number
}

/** The part that is looked at, as close as the screen can show it: a phone could neither draw nor move all of it. */
export function seriesIn(lines: Line[], { start, end }: Zoom = { start: 0, end: 100 }) {
  const { min, max } = windowOf(lines)
  const [from, to] = [start, end].map((percent) => min + ((max - min) * percent) / 100) as [number, number]
  return lines.map((line, index) => {
    const data = between(line, from, to)
    const dots = dotsOf(data, from, to)
    const hasRoom = index > 0 && data.length <= APART
    const others = hasRoom ? SMALL_DOT : NO_DOT
    return {
      data,
      showSymbol: hasRoom || dots.size > 0,
      symbolSize: dots.size
        ? (_: unknown, { dataIndex }: { dataIndex: number }) => (dots.has(dataIndex) ? DOT : others)
        : SMALL_DOT,
    }
  })
}

export function curveOption(
  lines: Line[],
  { step, transducerState }: HorizontalChartParams,
  { colours, legend, hidden, axes }: CurveLook = usual,
): EChartsCoreOption {
  const { line, area } = String(transducerState) === '0' ? NORMAL : ABNORMAL
  const largest = largestOf(lines)
  const first = {
    lineStyle: { width: 2, color: line },
    areaStyle: {
      color: vertical([
        [0, area],
        [0.5, area],
        [1, 'rgba(255, 255, 255, 0)'],
      ]),
    },
  }
  return {
    animation: false,
    backgroundColor: '#fff',
    color: [line, ...colours],
    grid: {
      left: '5%',
      right: '5%',
      bottom: '5%',
      top: topOf(lines, legend),
      ...(axes ? { outerBoundsMode: 'same', outerBoundsContain: 'all' } : { containLabel: true }),
    },
    legend: {
      data: lines.map(({ name }) => name),
      selected: Object.fromEntries(hidden.map((name) => [name, false])),
      top: 8,
      textStyle: { fontSize: 12, color: '#262B2E' },
      inactiveColor: '#667180',
    },
    tooltip: {
      trigger: 'axis',
      confine: true,
      axisPointer: { type: 'cross', label: { backgroundColor: '#6a7985' } },
      textStyle: { align: 'left' },
      formatter: tipFor(lines),
    },
    dataZoom: [{ type: 'inside', filterMode: 'none' }],
    xAxis: {
      ...axis,
      type: 'time',
      name: axes?.x,
      nameLocation: 'middle',
      nameGap: 24,
      // The whole window, whatever part of it has been drawn.
      ...windowOf(lines),
      splitLine: { show: false },
      axisLabel: { ...axis.axisLabel, formatter: '{MM}-{dd} {HH}:{mm}' },
    },
    yAxis: [
      {
        ...axis,
        type: 'value',
        name: axes?.y,
        nameLocation: 'middle',
        nameGap: 34,
        splitNumber: 10,
        max: largest > -Infinity ? Number((largest + 0.1).toFixed(1)) : undefined,
        splitLine: { lineStyle: { opacity: 0.5 } },
      },
      ...(axes ? [] : [{ ...axis, type: 'value', min: 0, max: 1, interval: 50 }]),
    ],
    series: seriesIn(lines).map((drawn, index) => ({
      ...drawn,
      name: lines[index]?.name,
      type: 'line',
      // A reading holds until the next one, which the chart library calls the "end".
      step: step === 'left' || lines[index]?.step ? 'end' : false,
      ...(index ? {} : first),
    })),
  }
}
