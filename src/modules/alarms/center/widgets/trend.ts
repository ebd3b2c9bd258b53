import type { EChartsCoreOption } from 'echarts/core'
import { dateFormat } from '@/common/utils/dateFormat'

const GOOD = '82, 192, 102'
const BAD = '235, 59, 65'

interface Curve {
  name: string
  isBad: boolean
  labels: string[]
  /** An unknown value is undefined. It leaves a gap in the curve, not a 0. */
  values: (number | undefined)[]
}

/** The time of day. A curve with one value a day has the same time everywhere, and gets the days. */
export function labelsOf(moments: Date[]) {
  const written = (pattern: string) => moments.map((moment) => dateFormat(moment, pattern))
  const times = written('hh:mm')
  return times.length > 1 && new Set(times).size === 1 ? written('MM-dd') : times
}

/** A small curve without figures: it only shows whether they go up or down. */
export function trend(curve: Curve): EChartsCoreOption {
  const colour = curve.isBad ? BAD : GOOD
  const known = curve.values.filter((value) => value !== undefined)
  const fading = [0.3, 0].map((opacity, offset) => ({ offset, color: `rgba(${colour}, ${opacity})` }))
  return {
    grid: { left: 4, right: 4, top: 18, bottom: 4 },
    xAxis: {
      type: 'category',
      position: 'top',
      data: curve.labels,
      axisLabel: { color: '#667180', fontSize: 12, hideOverlap: true },
      axisLine: { show: false },
      axisTick: { show: false },
    },
    yAxis: {
      type: 'value',
      max: known.length ? Math.max(...known) : 1,
      splitNumber: 1,
      axisLabel: { show: false },
    },
    series: [
      {
        name: curve.name,
        type: 'line',
        smooth: true,
        showSymbol: false,
        data: curve.values,
        lineStyle: { color: `rgb(${colour})`, width: 2 },
        areaStyle: { color: { type: 'linear', x: 0, y: 0, x2: 0, y2: 1, colorStops: fading } },
      },
    ],
  }
}
