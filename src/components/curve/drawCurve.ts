import type { ECharts } from 'echarts/core'
import { loadCode } from '@/common/router/route'
import type { CurveLook, Zoom } from './curveOption'
import type { HorizontalChartParams } from './curves'
import { readLines } from './readLines'

const REST = 150

/** The chart of a curve service's answer, and what it needs while it is zoomed into. */
export async function drawCurve(
  answer: Blob,
  params: HorizontalChartParams,
  { compares = false, look }: { compares?: boolean; look?: CurveLook } = {},
) {
  const [drawing] = await Promise.all([loadCode(() => import('./curveOption')), loadCode(() => import('./chartParts'))])
  const lines = drawing.linesShown(await readLines(answer), compares)
  if (!lines.length) throw new Error('没有曲线')
  let refining: ReturnType<typeof setTimeout> | undefined
  return {
    option: drawing.curveOption(lines, params, look),
    /** Closer by, more of the readings find room: once the fingers rest, since they must never wait. */
    refine(chart: ECharts, event: unknown) {
      const [zoom] = (event as { batch?: Zoom[] }).batch ?? []
      clearTimeout(refining)
      refining = setTimeout(() => {
        if (zoom && !chart.isDisposed()) chart.setOption({ series: drawing.seriesIn(lines, zoom) })
      }, REST)
    },
  }
}
