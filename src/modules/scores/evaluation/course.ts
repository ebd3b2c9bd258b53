/*
 * Describes the charts of a score's course and builds the ECharts options for one of them. An
 * entry of `courses` supplies the lines, and `courseChart` looks up each line's values in the
 * fetched course by its `field`.
 */
import type { EChartsCoreOption } from 'echarts/core'
import { shortFigure } from '@/common/utils/shortFigure'
import type { ScoreCourse } from './api'

interface Line {
  name: string
  field: keyof ScoreCourse
  colour: string
}

/**
 * Growth points are kept apart from the four scores, in a chart with its own value axis.
 */
export const courses: { name: string; lines: Line[] }[] = [
  {
    name: '评价分',
    lines: [
      { name: '综合得分', field: 'comprehensiveScore', colour: '#7c7aff' },
      { name: '安全值', field: 'safetyValue', colour: '#00baff' },
      { name: '健康值', field: 'healthValue', colour: '#67c23a' },
      { name: '成长值', field: 'growthValue', colour: '#f5a623' },
    ],
  },
  { name: '成长积分', lines: [{ name: '成长积分', field: 'growthIntegral', colour: '#7c7aff' }] },
]

const MARK = 'roundRect'

/**
 * ECharts hands out colours by position, so colours and series both follow the order of `lines`.
 * It reads "-" as a missing value: [80, null, 0] becomes [80, "-", 0], which leaves a gap but
 * keeps the zero.
 */
export const courseChart = (course: ScoreCourse, lines: Line[]): EChartsCoreOption => ({
  color: lines.map(({ colour }) => colour),
  tooltip: { trigger: 'axis', confine: true, valueFormatter: shortFigure },
  legend: { top: 10, icon: MARK, itemWidth: 12, itemHeight: 5 },
  grid: { top: 48, left: '3%', right: '4%', bottom: '3%', containLabel: true },
  xAxis: {
    type: 'category',
    boundaryGap: false,
    data: course.xdata ?? [],
    axisLine: { show: false },
    axisTick: { show: false },
    axisLabel: { color: '#767676' },
  },
  yAxis: { type: 'value', axisLine: { show: false }, axisTick: { show: false }, axisLabel: { color: '#767676' } },
  series: lines.map(({ name, field }) => ({
    name,
    type: 'line',
    data: (course[field] ?? []).map((value) => value ?? '-'),
  })),
})
