import type { EChartsCoreOption } from 'echarts/core'

interface Slice {
  name: string
  value: number | string
  colour?: string
}

/** A ring that says of each slice how much it is; `label` is a template, such as "{c}座". */
export const ring = ({
  slices,
  label,
  ...shape
}: {
  slices: Slice[]
  label: string
  radius?: [inner: string, outer: string]
  center?: [x: string, y: string]
}): EChartsCoreOption => ({
  // A template, whose names the chart escapes; what a function wrote would be markup.
  tooltip: { trigger: 'item', confine: true, formatter: '{b} : {d}% <br/> {c}' },
  series: [
    {
      type: 'pie',
      radius: ['50%', '75%'],
      startAngle: 135,
      clockwise: false,
      minAngle: 20,
      itemStyle: { borderColor: '#fff', borderWidth: 1 },
      label: { formatter: label, color: '#333', fontSize: 12, overflow: 'break' },
      labelLine: { length: 12, length2: 12 },
      // By itself the chart gives equal names one colour, and all after them others than a legend has.
      data: slices.map(({ colour, ...slice }) => ({ ...slice, itemStyle: { color: colour } })),
      ...shape,
    },
  ],
})
