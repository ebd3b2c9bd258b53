import type { EChartsCoreOption } from 'echarts/core'
import { figureOf } from '@/common/utils/figureOf'
import { shortFigure } from '@/common/utils/shortFigure'
import type { HoleDepthAnalysis } from '../api'

const toTenth = (figure: number) => (Math.round(10 * figure) / 10).toFixed(1)

const depths = [
  { label: '设计:', field: 'holeDistance' },
  { label: '填报:', field: 'reportHoleDistance' },
  { label: '识别:', field: 'analysisHoleDistance' },
  { label: '验收:', field: 'conclusionHoleDistance' },
] as const

/** The four depths of a hole, each with its share of the deepest in percent. Nobody has entered a 0. */
export function depthBars(hole: HoleDepthAnalysis) {
  const figures = depths.map(({ field }) => figureOf(hole[field]) ?? 0)
  const deepest = Math.max(...figures)
  return depths.map(({ label }, place) => {
    const figure = figures[place] ?? 0
    return { label, text: figure ? toTenth(figure) : '', share: deepest > 0 ? (100 * figure) / deepest : 0 }
  })
}

const [RED, BLUE] = ['#B22222', '#00BFFF']

/** How many seconds each rod took. What took unusually short or long stands out. */
export function rodTimes({ poleDto, minTime, devTime, maxTime }: HoleDepthAnalysis): EChartsCoreOption | '' {
  const seconds = (poleDto?.times ?? []).map((time) => figureOf(time) ?? '-')
  if (seconds.every((time) => time === '-')) return ''
  const [least, most] = [figureOf(minTime) ?? 0, figureOf(maxTime) ?? 0]
  const bands = {
    top: 1,
    right: 10,
    orient: 'horizontal',
    // A tap on the key would hide the rods of that band.
    selectedMode: false,
    pieces: [
      { gt: 0, lte: least, color: RED },
      { gt: least, lte: most, color: BLUE },
      { gt: most, color: RED },
    ],
  }
  const marks = [minTime, devTime, maxTime].flatMap((time) => figureOf(time) ?? [])
  return {
    animation: false,
    // The marks are written at the right.
    grid: { left: 8, right: 48, top: 56, bottom: 4, containLabel: true },
    xAxis: { type: 'category', data: (poleDto?.sortOrders ?? []).map((rod) => String(rod ?? '')) },
    yAxis: { type: 'value', name: '时间(s)', nameTextStyle: { align: 'left' }, splitLine: { show: false } },
    tooltip: {
      trigger: 'axis',
      renderMode: 'richText',
      valueFormatter: shortFigure,
      axisPointer: { label: { show: true, formatter: ({ value }: { value: unknown }) => `钻进距离:${value}` } },
    },
    // The library fails to draw a single band without an end.
    ...(least || most ? { visualMap: bands } : { color: [RED] }),
    series: [
      {
        name: '耗时',
        type: 'line',
        data: seconds,
        markLine: { silent: true, symbol: 'none', data: marks.map((yAxis) => ({ yAxis })) },
      },
    ],
  }
}
