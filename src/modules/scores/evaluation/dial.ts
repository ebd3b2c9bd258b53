/*
 * Builds the ECharts options for a score's dial from gauges laid over each other, and picks the
 * colour of its number. The cover and the inner ring both start at the angle of the score and run
 * to the right end. The last gauge also carries the title and the number.
 */
import type { EChartsCoreOption } from 'echarts/core'
import { figureOf } from '@/common/utils/figureOf'
import { shortFigure } from '@/common/utils/shortFigure'

/**
 * Must run from high to low, because the first limit reached wins: 80 misses 90, reaches 75 and
 * gets "#FFB40C".
 */
const bands: [from: number, colour: string][] = [
  [90, '#129BF5'],
  [75, '#FFB40C'],
  [60, '#F39826'],
]
const LOWEST = '#F15A4A'

/**
 * A score that gives no figure gets the lowest colour.
 */
export function colourOf(score: unknown) {
  const figure = figureOf(score)
  return bands.find(([from]) => figure !== undefined && figure >= from)?.[1] ?? LOWEST
}

/**
 * Angles in degrees, falling clockwise, so the scale spans 220.
 */
const [LEFT, RIGHT] = [200, -20]
const usual = {
  type: 'gauge',
  center: ['50%', '70%'],
  endAngle: RIGHT,
  min: 0,
  max: 100,
  pointer: { show: false },
  axisTick: { show: false },
  axisLabel: { show: false },
  splitLine: { show: false },
}
/**
 * The 1 is the end of the arc as a fraction, so one colour fills all of it.
 */
const band = (width: number, colour: string) => ({ lineStyle: { width, color: [[1, colour]] } })

/** A dial for a score. The whole scale up to 100 is drawn, and then the part above the score is covered. */
export function dialOf(score: unknown): EChartsCoreOption {
  const figure = figureOf(score)
  const colour = colourOf(score)
  // Each point takes 2.2 degrees: 50 gives 200 - 110 = 90, the top of the dial. Without a figure
  // it stays at 200, and the whole scale is covered.
  const startAngle = LEFT - ((LEFT - RIGHT) / 100) * (figure ?? 0)
  // From 100 on nothing remains to cover, so the cover is dropped and the last gauge hides its
  // line.
  const isWhole = startAngle <= RIGHT
  return {
    series: [
      {
        ...usual,
        name: '进度条',
        radius: '115%',
        startAngle: LEFT,
        splitNumber: 4,
        axisLine: band(14, '#e4e4e4'),
        splitLine: { length: 25, distance: -20, lineStyle: { width: 2, color: '#fff' } },
        axisLabel: { distance: 20, fontSize: 10, color: '#767676' },
      },
      ...(isWhole ? [] : [{ ...usual, radius: '116%', startAngle, axisLine: band(16, '#fff') }]),
      {
        ...usual,
        radius: '111%',
        startAngle: isWhole ? LEFT : startAngle,
        axisLine: isWhole ? { show: false } : band(9, '#dbe8fb'),
        title: { offsetCenter: [0, '25%'], fontSize: 15, fontWeight: 500, color: '#333' },
        detail: {
          offsetCenter: [0, '-23%'],
          formatter: figure === undefined ? '--' : `{score|${shortFigure(figure)}}{unit|分}`,
          rich: {
            score: { fontSize: 35, color: colour },
            unit: { fontSize: 16, fontWeight: 700, color: colour, padding: [0, 0, -10, 2] },
          },
        },
        data: [{ value: figure ?? 0, name: '综合得分' }],
      },
    ],
  }
}
