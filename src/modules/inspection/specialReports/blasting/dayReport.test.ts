/*
 * These tests check the way of a day's report from the service to the form and back. `writtenOf`
 * turns a stored report into form values, and `reportOf` builds what is sent from them. The
 * `stored` sample mixes numbers, texts, nulls and a reversed order of kinds, so the round trip
 * shows what gets normalised. The rest covers reports that must not be opened, and audits that can
 * be sent without a day.
 */
import { expect, it } from 'vitest'
import type { BlastingReport } from '../api'
import { incompletePart, isAuditOnly, lastDayStockOf, reportOf, writtenOf } from './dayReport'

const detonators = { fireDeviceCode: 'minetube', fireDeviceName: '雷管', fireDeviceUnit: '发' }
const powder = { fireDeviceCode: 'firepowder', fireDeviceName: '火药', fireDeviceUnit: 'kg' }

const face = { workfaceId: 'f1', workfaceName: '3101工作面' }
/** As a service may send it: powder first, figures as numbers. */
const stored: BlastingReport = {
  specReportFireDeviceTakeVOList: [
    {
      ...face,
      takeName: '李建军',
      specReportFireDeviceTakeItemVOList: [
        { ...powder, fireDeviceNum: 36.5 },
        { ...detonators, fireDeviceNum: 0 },
      ],
    },
  ],
  specReportFireDeviceReturnVOList: null,
  buyInfos: [
    { ...powder, buyFlag: 0, buyNum: 24 },
    { ...detonators, buyFlag: 1, buyNum: '2000' },
  ],
  fireDeviceStockVo: {
    currentDayStock: [
      { fireDeviceCode: 'firepowder', dayStock: 812.5 },
      { fireDeviceCode: 'minetube', dayStock: 4300, fireDeviceLocation: '地面库' },
    ],
    lastDayStock: [{ fireDeviceCode: 'minetube', dayStock: 0 }],
  },
  fireDeviceAuditVo: { auditDate: '2026-12-01', devices: [{ fireDeviceCode: 'firepowder', auditNum: 3600 }] },
}

it('sends a stored day back as it was, detonators first', () => {
  const written = writtenOf(stored, '2026-12-20')
  // A stock of 0 is a quantity and stays "0", while the powder, which has no entry, becomes an
  // empty text.
  expect(lastDayStockOf(stored)).toEqual({ detonatorNum: '0', fireDeviceNum: '' })
  expect(incompletePart(written)).toBeUndefined()
  // Entries are matched by code or name, so the reversed lists still pair up. The form holds one
  // storage place, read from the detonators, and it is written to both stock entries; that is how
  // the powder gets one. `toEqual` ignores keys set to undefined, such as `buyFlagName`.
  expect(reportOf(written, 2)).toEqual({
    reportDate: '2026-12-20',
    status: 2,
    specReportFireDeviceTakeVOList: [
      {
        ...face,
        takeName: '李建军',
        reportDate: '2026-12-20',
        specReportFireDeviceTakeItemVOList: [
          { ...detonators, fireDeviceNum: '0' },
          { ...powder, fireDeviceNum: '36.5' },
        ],
      },
    ],
    specReportFireDeviceReturnVOList: [],
    buyInfos: [
      { ...detonators, buyFlag: '1', buyNum: '2000' },
      { ...powder, buyFlag: '0', buyNum: '24' },
    ],
    fireDeviceStockVo: {
      currentDayStock: [
        { fireDeviceCode: 'minetube', dayStock: '4300', fireDeviceLocation: '地面库' },
        { fireDeviceCode: 'firepowder', dayStock: '812.5', fireDeviceLocation: '地面库' },
      ],
    },
    fireDeviceAuditVo: {
      auditDate: '2026-12-01',
      auditOrgName: '',
      fireAuditDate: '',
      devices: [
        { fireDeviceCode: 'minetube', auditNum: '' },
        { fireDeviceCode: 'firepowder', auditNum: '3600' },
      ],
    },
  })
})

// In the first case the purchases prove that a report exists, yet the list of rows taken out is
// undefined; an empty or null list would pass. In the second, a row has detonators but no powder
// entry.
it.each<[string, BlastingReport]>([
  ['rows taken out', { buyInfos: stored.buyInfos }],
  [
    'the powder of a row',
    { specReportFireDeviceTakeVOList: [{ ...face, specReportFireDeviceTakeItemVOList: [detonators] }] },
  ],
])('refuses a stored day without its %s', (_, report) => {
  expect(() => writtenOf(report)).toThrow('加载失败')
})

const blank = writtenOf({})
const [first = {}, second = {}] = blank.buyInfos
const bought = { buyFlag: '1' }

// Each case replaces parts of a blank form whose audit has the quantity "0". That text is not
// empty, so it counts as a quantity, and so does the "0" in the stock case. One purchase still
// leaves the audit alone, since the day is needed only when both kinds are bought.
it.each([
  ['alone', {}, true],
  ['with one purchase', { buyInfos: [{ ...first, ...bought }, second] }, true],
  ['with both purchases', { buyInfos: [bought, bought] }, false],
  ['with a stock', { stock: { ...blank.stock, detonatorNum: '0' } }, false],
  ['with a row', { returnList: [{ ...face, detonatorNum: '', fireDeviceNum: '' }] }, false],
  ['without a quantity', { audit: blank.audit }, false],
])('knows an audit that needs no day: %s', (_, more, alone) => {
  // `more` is spread last so that the final case can replace the audit with a blank one.
  expect(isAuditOnly({ ...blank, audit: { ...blank.audit, fireDeviceNum: '0' }, ...more })).toBe(alone)
})
