import type { EChartsCoreOption } from 'echarts/core'
import { shortFigure } from '@/common/utils/shortFigure'
import { bars } from '@/components/charts/options'
import type { PeriodKind } from '@/components/periods/periods'
import type { OutputBarPoint } from './api'

/** How the service is asked for a period, and what its bars stand for. */
export const periodTypes: Record<PeriodKind, { type: number; rest: string; unit: string }> = {
  day: { type: 0, rest: ' 00:00', unit: '时' },
  month: { type: 1, rest: '-01 00:00', unit: '日' },
  year: { type: 2, rest: '-12-01 00:00', unit: '月' },
}

export function outputBars(points: OutputBarPoint[], kind: PeriodKind): EChartsCoreOption {
  const { unit } = periodTypes[kind]
  const chart = bars({
    name: '产量',
    labels: points.map(({ time }) => `${time}${unit}`),
    values: points.map(({ value }) => value ?? '-'),
    width: 6,
    colour: '#00baff',
  })
  const [series] = chart.series as object[]
  // Up to 31 thin bars: a tap tells what each stands for.
  return {
    ...chart,
    tooltip: { trigger: 'axis', confine: true, valueFormatter: shortFigure },
    series: [{ ...series, label: { show: false } }],
  }
}
