import type { EChartsCoreOption } from 'echarts/core'
import { writtenMoment } from '@/common/utils/momentOf'
import { areaLine } from '@/components/charts/options'
import { afterZoom } from '@/components/curve/afterZoom'
import type { Zoom } from '@/components/curve/curveOption'
import { between } from '@/components/curve/lines'

/** How many people were underground at a time. */
export interface PeopleCurvePoint {
  time: string
  timeCount?: string | number | null
}

/** The hour above the day. */
const label = (time?: string) => writtenMoment(time, 'hh:mm\nMM-dd')

/**
 * The people of a month are 8,600 counts, more than a phone could draw or move. What it draws keeps every peak, and
 * closer by there is room for more of them: `refine` follows a chart that can be zoomed into.
 */
export function peopleCurve(
  points: PeopleCurvePoint[],
  { title, zooms, colour }: { title?: string; zooms?: boolean; colour?: string } = {},
) {
  const line = {
    name: '',
    moments: Float64Array.from(points.keys()),
    values: Float64Array.from(points, ({ timeCount }) => ((timeCount ?? '') === '' ? Number.NaN : Number(timeCount))),
    notes: {},
  }
  const last = points.length - 1
  const countsIn = ({ start, end }: Zoom) =>
    between(line, (last * start) / 100, (last * end) / 100).map(([place, count]) => [place, count])

  const base = areaLine({ title, name: '人员曲线', labels: [], values: [], colour })
  const [series] = base.series as object[]
  const bare = { axisLine: { show: false }, axisTick: { show: false } }
  const option: EChartsCoreOption = {
    ...base,
    yAxis: { ...(base.yAxis as object), ...bare },
    // By their places, since 8,600 named categories would hold up each move of the fingers.
    xAxis: {
      ...bare,
      type: 'value',
      min: 0,
      max: Math.max(last, 1),
      minInterval: 1,
      splitNumber: 4,
      splitLine: { show: false },
      axisLabel: {
        color: '#5c5c5c',
        hideOverlap: true,
        formatter: (place: number) => label(points[Math.round(place)]?.time),
      },
    },
    // The axis tells what is pointed at; to search the line for it as well would take longer than drawing it.
    series: [{ ...series, silent: true, data: countsIn({ start: 0, end: 100 }) }],
    ...(zooms && {
      animation: false,
      dataZoom: [{ type: 'inside', filterMode: 'none' }],
      tooltip: { trigger: 'axis', confine: true, formatter: tipFor(points) },
    }),
  }

  return { option, refine: afterZoom((zoom) => [{ data: countsIn(zoom) }]) }
}

/** An element, since the chart library draws a plain string as markup. */
const tipFor =
  (points: PeopleCurvePoint[]) =>
  ([pointed]: { data: [place: number, count: number] }[]) => {
    const tip = document.createElement('div')
    const point = points[pointed?.data[0] ?? -1]
    tip.textContent = point ? `${writtenMoment(point.time, 'yyyy-MM-dd hh:mm')}　${point.timeCount ?? '--'}人` : ''
    return tip
  }
