import type { EChartsCoreOption } from 'echarts/core'
import { figureOf } from '@/common/utils/figureOf'
import { ring } from '@/components/charts/ring'
import type { AccidentTypeCount } from '../api'

/** More colours than there are kinds as a rule: two kinds of one colour would look the same. */
const palette = ['#f1594b', '#f5a623', '#7c7aff', '#c0c4cc', '#47aef3', '#00be8d', '#d05dd8', '#9acf60']

/** A year's accidents by their kind, with the names beside the ring. */
export const typeRing = (types: AccidentTypeCount[]): EChartsCoreOption => ({
  ...ring({
    label: '{c}起',
    radius: ['38%', '58%'],
    center: ['38%', '50%'],
    slices: types.map(({ indexName, indexNum }, place) => ({
      name: indexName || '--',
      value: figureOf(indexNum) ?? '-',
      colour: palette[place % palette.length],
    })),
  }),
  legend: {
    type: 'scroll',
    orient: 'vertical',
    right: 0,
    top: 'middle',
    itemWidth: 10,
    itemHeight: 10,
    // A tap there would take accidents out of the picture.
    selectedMode: false,
    textStyle: { fontSize: 12, lineHeight: 14, width: 60, overflow: 'break' },
  },
})
