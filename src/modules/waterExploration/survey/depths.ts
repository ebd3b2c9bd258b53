/*
 * Builds the ECharts options for one hole: a lying bar for each of four depths, with its figure to
 * the right.
 */
import type { EChartsCoreOption } from 'echarts/core'
import { figureOf } from '@/common/utils/figureOf'
import { shortFigure } from '@/common/utils/shortFigure'
import type { SiteHole } from '../gisApi'

/**
 * Names and bars are both taken from this list in its order, so they stay in line; with the
 * inverted axis the first is on top.
 */
const depths = [
  { name: '设计', field: 'designdepth', colour: '#54A8FB' },
  { name: '填报', field: 'reportdepth', colour: '#67C33A' },
  { name: '识别', field: 'analysisdepth', colour: '#757575' },
  { name: '验收', field: 'condepth', colour: '#8085EA' },
] as const

/** How deep a hole is by each of those who say so. One who hasn't yet said it has no bar, and no 0. */
export const depthChart = (hole: SiteHole): EChartsCoreOption => ({
  animation: false,
  grid: { left: '5%', right: '20%', top: '10%', bottom: '-5%', containLabel: true },
  xAxis: { type: 'value', show: false, min: 0, boundaryGap: [0, '1%'] },
  yAxis: {
    type: 'category',
    inverse: true,
    data: depths.map(({ name }) => name),
    axisLabel: { color: '#5c5c5c' },
    axisLine: { show: false },
    axisTick: { show: false },
  },
  series: [
    {
      type: 'bar',
      barWidth: 10,
      label: {
        show: true,
        position: 'right',
        color: '#1f2d3d',
        formatter: ({ value }: { value: number }) => shortFigure(value),
      },
      data: depths.map(({ field, colour }) => {
        // An unknown depth still needs a value to keep its row, so it gets 0 and a label of its
        // own, "--", which goes before the formatter of the series. A real 0 passes through
        // `shortFigure`.
        const depth = figureOf(hole[field])
        return {
          value: depth ?? 0,
          itemStyle: { color: colour },
          ...(depth === undefined && { label: { formatter: '--' } }),
        }
      }),
    },
  ],
})
