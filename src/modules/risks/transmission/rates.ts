/*
 * Turns the days and curves of a mine's transmission into the options of a chart. The flag picks
 * the online or the upload curves, while both share the days and the legend. A missing figure
 * becomes '-', which ECharts leaves as a gap, whereas 0 is still drawn.
 */
import type { EChartsCoreOption } from 'echarts/core'
import { shortFigure } from '@/common/utils/shortFigure'
import { dayLabel } from '@/components/charts/options'
import type { TransmissionRates } from '../api'

const palette = [
  ...['#ec1212', '#126ee8', '#f19321', '#dd6b66', '#759aa0'],
  ...['#e69d87', '#8dc1a9', '#37A2DA', '#9FE6B8', '#FFDB5C'],
]

/** How much of their data a mine's systems have sent, or how long they were online, day by day. */
export function ratesChart(rates: TransmissionRates, areOnline: boolean): EChartsCoreOption {
  // A missing list and an empty one end alike: the series below then hold one nameless line
  // without points.
  const curves = (areOnline ? rates.seriesOnlineList : rates.seriesUploadList) ?? []
  return {
    color: palette,
    legend: { data: (rates.legendList ?? []).map((name) => name ?? ''), type: 'scroll', top: 0 },
    grid: { top: 44, bottom: 24, left: 8, right: 24, containLabel: true },
    tooltip: { trigger: 'axis', confine: true, valueFormatter: shortFigure },
    xAxis: {
      type: 'category',
      boundaryGap: false,
      data: rates.xaxisList ?? [],
      axisLabel: { formatter: (day: string) => dayLabel(day) },
    },
    yAxis: { type: 'value' },
    series: (curves.length ? curves : [{ name: '', type: 'line', datas: [] }]).map(({ name, type, datas }) => ({
      name: name ?? '',
      type: type === 'bar' ? 'bar' : 'line',
      data: (datas ?? []).map((value) => value ?? '-'),
    })),
  }
}
