/*
 * Looks up single facts in the lists built for sparse records and compares their written values.
 */
import { expect, it } from 'vitest'
import type { AcceptanceRecord } from '../api'
import { analysisFacts, reportFacts } from './facts'

/**
 * A label is matched by its beginning, and the reported facts are searched ahead of the analysed
 * ones.
 */
const factOf = (record: AcceptanceRecord, label: string) =>
  [...reportFacts(record), ...analysisFacts(record)].find(([name]) => name.startsWith(label))?.[1]

// 359 and 1 differ by 358, the long way round, so 360 - 358 = 2 is written. A depth of 0 counts as
// missing, an angle of 0 as a value.
it.each<[string, AcceptanceRecord, string]>([
  ['方位角偏差', { reportHoleAzimuth: 359, holeAzimuth: '1' }, '2'],
  ['方位角偏差', { reportHoleAzimuth: '88', holeAzimuth: 90 }, '2'],
  ['方位角偏差', { reportHoleAzimuth: 0, holeAzimuth: 0 }, '0'],
  ['方位角偏差', { reportHoleAzimuth: 92 }, '---'],
  ['倾角偏差', { reportHoleObliquity: 59.9, holeObliquity: 60 }, '0.1'],
  ['识别偏差', { reportHoleDistance: '45', holeDistance: '' }, '---'],
  ['完成率', { reportHoleDistance: '45', holeDistance: 60 }, '75.00'],
  ['识别偏差', { reportHoleDistance: 0, holeDistance: 60 }, '---'],
  ['完成率', { reportHoleDistance: 45, holeDistance: 0 }, '---'],
  ['完成率', { reportHoleDistance: '0', holeDistance: 60 }, '---'],
  ['汇报孔深', { reportHoleDistance: '0' }, '---'],
  ['方位角：', { reportHoleAzimuth: 0 }, '0'],
  ['倾角：', { reportHoleObliquity: null }, '---'],
])('writes as %s of %j %s', (label, record, written) => expect(factOf(record, label)).toBe(written))
