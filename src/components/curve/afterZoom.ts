import type { ECharts } from 'echarts/core'
import type { Zoom } from './curveOption'

/** How long, in milliseconds, the fingers rest before the chart is drawn anew: they must never wait for it. */
const REST = 150

/** For a chart that can be zoomed into: draws what `seriesIn` gives for the part that is shown, where more finds room. */
export function afterZoom(seriesIn: (zoom: Zoom) => object[]) {
  let timer: ReturnType<typeof setTimeout> | undefined
  return (chart: ECharts, event: unknown) => {
    const [zoom] = (event as { batch?: Zoom[] }).batch ?? []
    clearTimeout(timer)
    timer = setTimeout(() => {
      if (zoom && !chart.isDisposed()) chart.setOption({ series: seriesIn(zoom) })
    }, REST)
  }
}
