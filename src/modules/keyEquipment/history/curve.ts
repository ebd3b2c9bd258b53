import type { EChartsCoreOption } from 'echarts/core'
import { writtenMoment } from '@/common/utils/momentOf'
import type { DeviceTag } from '../api'
import type { Readings } from './readings'

/** With more readings than this, their dots would cover each other. */
const APART = 60

/** Whether a reading stands alone between two gaps. No line leads to it, so only a dot can show it. */
const hasLoneReading = (points: Readings['points']) => {
  const isGap = (place: number) => Number.isNaN(points[place]?.[1] ?? Number.NaN)
  return points.some((_, place) => !isGap(place) && isGap(place - 1) && isGap(place + 1))
}

const valueIn = (value: number) => (Number.isNaN(value) ? '-' : value.toFixed(3))

/** Elements, since the chart library draws a plain string as markup. */
function tip(...lines: string[]) {
  const box = document.createElement('div')
  Object.assign(box.style, { writingMode: 'vertical-rl', textOrientation: 'sideways' })
  for (const line of lines) {
    const row = document.createElement('div')
    row.textContent = line
    box.append(row)
  }
  return box
}

/**
 * What a machine has measured, drawn for a phone that is turned to its left: time runs down, values to the right, and the
 * texts lie on their side.
 */
export function curveOf({ moments, points }: Readings, unit: DeviceTag['Unit']): EChartsCoreOption {
  const timeAt = (place: number) => writtenMoment(moments[place], 'MM-dd hh:mm')
  const axis = {
    type: 'value',
    // At the edge, also where values lie below zero.
    axisLine: { show: true, onZero: false },
    splitLine: { lineStyle: { color: '#e7ebf0' } },
  }
  return {
    animation: false,
    grid: { left: 16, right: 24, top: 56, bottom: '5%', outerBoundsMode: 'same', outerBoundsContain: 'axisLabel' },
    tooltip: {
      trigger: 'axis',
      confine: true,
      axisPointer: { axis: 'y' },
      formatter: ([point]: { data: [value: string, place: number] }[]) =>
        point ? tip(timeAt(point.data[1]), `${point.data[0]}${unit ?? ''}`) : '',
    },
    xAxis: {
      ...axis,
      position: 'top',
      scale: true,
      name: unit ?? '',
      nameRotate: -90,
      axisLabel: { rotate: 90, color: '#5c5c5c' },
    },
    yAxis: {
      // Every reading has a place of its own, as in a list: 86,400 names would take the chart seconds.
      ...axis,
      inverse: true,
      min: 0,
      max: Math.max(1, moments.length - 1),
      minInterval: 1,
      axisLabel: { rotate: -90, color: '#5c5c5c', formatter: timeAt },
    },
    series: [
      {
        type: 'line',
        data: points.map(([place, value]) => [valueIn(value), place]),
        showSymbol: points.length <= APART || hasLoneReading(points),
        lineStyle: { width: 1.5 },
        color: '#1e88f5',
      },
    ],
  }
}
