/*
 * Turns an acceptance record into options for two ECharts drawings: a line of the seconds per rod
 * and bars comparing the depths of a hole. Both share the grid and the tooltip. A record without
 * rod times gives an empty line chart, and a time that yields no figure becomes '-', which ECharts
 * takes for no data and leaves as a gap.
 */
import type { EChartsCoreOption } from 'echarts/core'
import { figureOf } from '@/common/utils/figureOf'
import { shortFigure } from '@/common/utils/shortFigure'
import type { AcceptanceRecord } from '../api'
import { depthOf } from './facts'

/**
 * Has to stay a six-digit hex colour: the area's gradient appends `00` for the opacity, giving
 * `#37B13B00`, which is fully transparent.
 */
const GREEN = '#37B13B'
/** Labels come from the service: drawn on the canvas, they are text and nothing else. */
const tooltip = {
  trigger: 'axis',
  renderMode: 'richText',
  axisPointer: { type: 'shadow' },
  valueFormatter: shortFigure,
}
/**
 * The space on top is for the name of the value axis. `holeDepths` has no such name and cuts it
 * from 36 to 8.
 */
const grid = { left: 8, right: 44, top: 36, bottom: 8, containLabel: true }

/** How many seconds each rod took. */
export const rodTimes = ({ poleTimeList }: AcceptanceRecord): EChartsCoreOption => ({
  animation: false,
  grid,
  tooltip,
  xAxis: { type: 'category', name: '钻杆', data: (poleTimeList ?? []).map(({ key }) => String(key ?? '')) },
  yAxis: { type: 'value', name: '时间(s)', nameTextStyle: { align: 'left' } },
  series: [
    {
      type: 'line',
      data: (poleTimeList ?? []).map(({ value }) => figureOf(value) ?? '-'),
      itemStyle: { color: GREEN },
      areaStyle: {
        color: {
          type: 'linear',
          x: 0,
          y: 0,
          x2: 0,
          y2: 1,
          colorStops: [
            { offset: 0, color: GREEN },
            { offset: 1, color: `${GREEN}00` },
          ],
        },
      },
    },
  ],
})

/**
 * Supplies both the axis names and the bars, so the two stay in step. ECharts fills a vertical
 * category axis from below, which puts 设计 at the bottom. `as const` keeps the field names literal,
 * so that they can index the record.
 */
const depths = [
  { name: '设计', field: 'holeDistance', colour: '#8085E9' },
  { name: '填报', field: 'reportHoleDistance', colour: '#F89F19' },
  { name: '识别', field: 'analysisHoleDistance', colour: '#67C23A' },
] as const

/** How deep a hole is by those who say so. */
export const holeDepths = (record: AcceptanceRecord): EChartsCoreOption => ({
  animation: false,
  grid: { ...grid, top: 8 },
  tooltip,
  xAxis: { type: 'value' },
  yAxis: { type: 'category', data: depths.map(({ name }) => name) },
  series: [
    {
      type: 'bar',
      barWidth: 30,
      label: { show: true, position: 'right', formatter: ({ value }: { value: number }) => shortFigure(value) },
      data: depths.map(({ field, colour }) => ({ value: depthOf(record[field]), itemStyle: { color: colour } })),
    },
  ],
})
