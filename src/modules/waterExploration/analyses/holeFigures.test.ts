/*
 * Checks the figures behind the two charts of a hole: its depths as bars and the time of each rod
 * as a line. The last test draws the options for real, because limits that look right as data can
 * still make the chart library fail.
 */
import { use } from 'echarts/core'
import { SVGRenderer } from 'echarts/renderers'
import { expect, it } from 'vitest'
import { init } from '@/components/charts/echarts'
import { depthBars, rodTimes } from './holeFigures'

it.each([
  ['60', 58, 0, 57.04, ['60.0', '58.0', '', '57.0'], [100, 96.7, 0, 95.1]],
  [59.8, 59.75, null, '', ['59.8', '59.8', '', ''], [100, 99.9, 0, 0]],
  [0, null, undefined, 0, ['', '', '', ''], [0, 0, 0, 0]],
])(
  'shows depths of %s, %s, %s and %s',
  (holeDistance, reportHoleDistance, analysisHoleDistance, accepted, texts, shares) => {
    const bars = depthBars({ holeDistance, reportHoleDistance, analysisHoleDistance, conclusionHoleDistance: accepted })
    expect(bars.map(({ text }) => text)).toEqual(texts)
    expect(bars.map(({ share }) => Math.round(10 * share) / 10)).toEqual(shares)
  },
)

it('tells rods apart by their time, and draws no gap as 0', () => {
  // The missing second time becomes '-', which leaves a gap in the line; a 0 would look like a rod
  // that took no time.
  const option = rodTimes({
    poleDto: { sortOrders: [1, '2', 3], times: ['90', null, 150] },
    minTime: '80',
    maxTime: 140,
  })
  expect(option).toMatchObject({
    xAxis: { data: ['1', '2', '3'] },
    visualMap: { pieces: [{ gt: 0, lte: 80 }, { gt: 80, lte: 140 }, { gt: 140 }] },
    series: [{ data: [90, '-', 150], markLine: { data: [{ yAxis: 80 }, { yAxis: 140 }] } }],
  })
  // Without a single time there is no option but an empty string, which the caller has to tell
  // apart.
  expect([null, { times: [null] }].map((poleDto) => rodTimes({ poleDto }))).toEqual(['', ''])
})

// The first two pairs leave no limit above 0, so the colour bands are dropped; 80 and 80 make the
// middle band empty.
it.each([
  [null, null],
  [0, '0'],
  [80, null],
  [null, 140],
  [80, 80],
])('draws rods whose time should be from %s to %s', (minTime, maxTime) => {
  use(SVGRenderer)
  // Rendering to a string needs neither a page element nor a canvas.
  const chart = init(null, null, { renderer: 'svg', ssr: true, width: 300, height: 200 })
  const option = rodTimes({ poleDto: { sortOrders: [1, 2], times: [90, 150] }, minTime, devTime: 110, maxTime })
  if (option) chart.setOption(option)
  expect(chart.renderToSVGString()).toContain('时间(s)')
})
