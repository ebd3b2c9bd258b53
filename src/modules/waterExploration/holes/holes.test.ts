/*
 * Pins down the arithmetic and wording of a hole's facts with tables of small records, then clicks
 * through a mounted strip of rods to read what its bubble tells.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import type { HoleDetail } from '../api'
import { roundData } from './depths'
import { deviationsOf, reportFacts } from './holeFacts'
import RodStrip from './RodStrip.vue'

// Each row is compared just in the fields it names. 359 - 1 is 358, more than half a turn, so 360
// comes off and -2 is left. 0.3 of 3.2 is 9.375%, which becomes 937.5 hundredths and rounds up to
// 9.38; 49.99 of 50 must not be rounded to 100.
it.each<[HoleDetail, Partial<ReturnType<typeof deviationsOf>>]>([
  [{ reportHoleAzimuth: '359', holeAzimuth: 1 }, { azimuth: '-2°' }],
  [{ reportHoleAzimuth: 1, holeAzimuth: '359' }, { azimuth: '2°' }],
  [{ reportHoleAzimuth: 10.3, holeAzimuth: null }, { azimuth: '10.3°' }],
  [{ reportHoleAzimuth: 0, holeAzimuth: 5 }, { azimuth: '' }],
  [{ reportHoleObliquity: 4.1, holeObliquity: '3', coalAngle: 1.5 }, { dip: '-0.4°' }],
  [{ reportHoleDistance: 50, analysisHoleDistance: 48.5 }, { recognition: '-3%' }],
  [{ reportHoleDistance: '50', analysisHoleDistance: '50' }, { recognition: '0%' }],
  [{ reportHoleDistance: 50, analysisHoleDistance: null }, { recognition: '-100%' }],
  [
    { reportHoleDistance: 0, analysisHoleDistance: 48, planHoleDistance: 50 },
    { recognition: '', completion: 0 },
  ],
  [{ reportHoleDistance: 49.99, planHoleDistance: 50 }, { completion: 99.98 }],
  [{ reportHoleDistance: '0.3', planHoleDistance: '3.2' }, { completion: 9.38 }],
  [{ reportHoleDistance: 50 }, { completion: 0 }],
])('reads from %j how far a hole is off', (hole, deviations) => expect(deviationsOf(hole)).toMatchObject(deviations))

// Halves go up: 12.25 is 122.5 tenths and becomes 123.
it.each([
  [12.25, '12.3'],
  ['8.45', '8.5'],
  [12, '12'],
  [0, ''],
  [null, ''],
])('writes a depth of %s as "%s"', (depth, text) => expect(roundData(depth)).toBe(text))

// The fact is found by its label, so its place in the list may change. A null condition must leave
// no comma behind.
it.each<[HoleDetail, string | null]>([
  [{ holeStatus: '异常', holeCondition: '见水' }, '异常,见水'],
  [{ holeStatus: 0, holeCondition: '见水' }, '见水'],
  [{ holeStatus: '异常', holeCondition: null }, '异常'],
])('tells from %j how the drilling went', (hole, text) =>
  expect(reportFacts(hole).find(({ label }) => label === '钻探情况:')?.value).toBe(text),
)

it('tells of one rod at a time who reported what', async () => {
  const strip = mount(RodStrip, {
    props: {
      rods: [
        {
          poleNo: 5,
          poleLength: '1.5',
          reportUserName: '张建军',
          reportTime: '2026-03-04 08:30:15',
          abnormalType: 0,
          abnormalName: '见水',
        },
        { poleNo: 6, poleLength: null, reportUserName: null },
        { poleNo: 7, poleLength: 1.5, abnormalType: '0', abnormalName: null },
      ],
    },
    global: { stubs: { VxIcon: true } },
  })
  // Rod 5 at 1.5 m a rod shows 7.50; without a length there is no figure to show.
  const [first, second, third] = strip.findAll('button')
  expect([first?.text(), second?.text()]).toEqual(['7.50', '--'])
  const told = () => strip.findAll('p').map((bubble) => bubble.text())
  await first?.trigger('click')
  // Just the time of day is told, not the date.
  expect(told()).toEqual(['张建军在08:30:15汇报:5号杆处见水'])
  await second?.trigger('click')
  // With neither reporter nor type, the sentence loses its first part and the finding falls back
  // to coal.
  expect(told()).toEqual(['6号杆处煤'])
  await third?.trigger('click')
  // The name is missing here, so it comes from type "0".
  expect(told()).toEqual(['7号杆处见水'])
  // A second click on the same rod closes its bubble.
  await third?.trigger('click')
  expect(told()).toEqual([])
})
