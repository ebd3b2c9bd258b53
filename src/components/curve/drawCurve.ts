import { loadCode } from '@/common/router/route'
import { afterZoom } from './afterZoom'
import type { CurveLook } from './curveOption'
import type { HorizontalChartParams } from './curves'
import { readLines } from './readLines'

/** The chart of a curve service's answer, and what it needs while it is zoomed into. */
export async function drawCurve(
  answer: Blob,
  params: HorizontalChartParams,
  { compares = false, look }: { compares?: boolean; look?: CurveLook } = {},
) {
  const [drawing] = await Promise.all([loadCode(() => import('./curveOption')), loadCode(() => import('./chartParts'))])
  const lines = drawing.linesShown(await readLines(answer), compares)
  if (!lines.length) throw new Error('没有曲线')
  return {
    option: drawing.curveOption(lines, params, look),
    refine: afterZoom((zoom) => drawing.seriesIn(lines, zoom)),
  }
}
