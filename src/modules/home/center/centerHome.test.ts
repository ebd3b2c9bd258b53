/*
 * Checks the pieces behind the centre's home against a test backend started once for the module
 * `center`. Most of the path is real: a request goes through the API code to the test services,
 * where `answer` replaces the reply for one address. The layer tests follow a reply into its
 * legend groups, while the region and address tests call plain functions.
 */
import { beforeAll, expect, it } from 'vitest'
import { settings } from '@/common/config/settings'
import { answer, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../backend/services'
import { mineStatApi } from './api'
import { buildBaiduDirectionUrl } from './map/directions'
import { layersOf, loadLayer, type MapLayer } from './map/mapLayers'
import { coversRegion } from './overview/regionCover'

let services: Services
beforeAll(async () => {
  services = await startForTest('center')
})

const place = { area: { logicTreeCode: '5391', logicOrgId: '9000' }, orgCode: '5391' }
/**
 * The cast hides a type that isn't found, so name only layers of the products MWPAN and ZAROV
 * here.
 */
const layer = (type: string) => layersOf(['MWPAN', 'ZAROV']).find((found) => found.type === type) as MapLayer

// The products are passed in the opposite order, which shows that their order has no influence.
it('offers the map layers of the products in use, in the order of the catalogue', () => {
  expect(layersOf(['ZAROV', 'MWPAN']).map(({ type }) => type)).toEqual([
    'SLEN_NETWORK',
    'SLEN_SAFE',
    'SLEN_FAULT',
    'SLEN_PERSION',
    'ZOV_YH',
    'ZOV_TB',
    'ZOV_SERVICE',
  ])
})

// Each expected text ends with the count and then the number of mines listed. The status 07 and a
// mine without `personMineReal` fall into no group. For ZOV_TB the service's own counts 5, 2 and 1
// win over the single mine it lists; without them the lists are counted.
it.each([
  [
    'SLEN_NETWORK',
    ['00', '01', '00', '02', '00', '01', '07'].map((status) => ({ csMineName: status, status })),
    ['异常 2 2', '正常 3 3', '未接入 1 1'],
  ],
  [
    'SLEN_PERSION',
    [
      ...[1, 0, 0].map((personOverAllowStatus) => ({ coalMineInfo: {}, personMineReal: { personOverAllowStatus } })),
      { coalMineInfo: {}, personMineReal: null },
    ],
    ['超员 1 1', '正常 2 2'],
  ],
  [
    'ZOV_TB',
    { insureValues: [5, 2, 1], allPoints: [{ csMineName: '金河煤矿', status: '未投保' }] },
    ['已投保 5 0', '未投保 2 1', '不在参保范围 1 0'],
  ],
  ['SLEN_SAFE', null, ['正在报警 0 0', '正常煤矿 0 0']],
  ['ZOV_TB', { insureValues: null, allPoints: null }, ['已投保 0 0', '未投保 0 0', '不在参保范围 0 0']],
])('%s sorts the mines by their state', async (type, data, groups) => {
  answer(services, '/', { code: 0, data })
  const found = await loadLayer(layer(type), place)
  expect(found.map(({ text, count, mines }) => `${text} ${count} ${mines.length}`)).toEqual(groups)
})

// A refusal and a success without data must both end in the layer's own error text.
it.each([
  { code: 1, msg: '' },
  { code: 0, data: null },
])('says that a layer failed when its service answers %o', async (body) => {
  answer(services, '/getInsureMap', body)
  await expect(loadLayer(layer('ZOV_TB'), place)).rejects.toThrow('获取投保数据失败')
})

const region = (provCode: string, cityCode: string, countyCode: string) => [
  { provCode, citys: [{ cityCode, countys: [{ countyCode }] }] },
]
// Only the level that `depth` names is compared: at depth 2 the city 530900 is enough, though the
// province 520000 differs.
it.each([
  [{ depth: 0, onLineRegion: null }, true],
  [{ depth: 2, onLineRegion: [{ provCode: '530000', citys: null }] }, false],
  [{ depth: 1, onLineRegion: region('530000', '', '') }, true],
  [{ depth: 1, onLineRegion: region('520000', '530900', '') }, false],
  [{ depth: 2, onLineRegion: region('520000', '530900', '') }, true],
  [{ depth: 3, onLineRegion: region('530000', '530900', '530922') }, false],
  [{ depth: 3, onLineRegion: region('', '', '530921') }, true],
  [{ depth: 2 }, false],
  [{ depth: '' }, false],
  [{}, false],
])('an insurance record %o covers the co-governance region: %s', (record, covered) => {
  // The rows above are written for this county, so a changed setting fails here first.
  expect(settings.coGovernanceRegion.countyCode).toBe('530921')
  expect(coversRegion(record)).toBe(covered)
})

it.each([
  [null, '-'],
  [{}, '-'],
  [{ transmissionState: '1' }, '异常'],
  [{ transmissionState: 0 }, '正常'],
])("with the record %o of its people, a mine's three systems say what each knows", async (data, status) => {
  // Only the reply about people is replaced; the states of the other two systems come from the
  // test services.
  await signInForTest('周建国')
  answer(services, '/psTRealMine/', { code: 0, data })
  const { safe, person, video } = await mineStatApi.getCurrentStatusList('53910201')
  expect([safe.status, person.status, video.status]).toEqual(['异常', status, '正常'])
})

// `mode` is overridden but keeps its first place in the query, because a spread doesn't move an
// existing key.
it('asks the map service for the way with its own names first', () => {
  expect(buildBaiduDirectionUrl({ origin: 'latlng:25.1,102.7|name:我的位置', mode: 'walking' })).toBe(
    `${settings.directionUrl}?mode=walking&output=html&src=vornix%7Cmine-info&origin=latlng%3A25.1%2C102.7%7Cname%3A%E6%88%91%E7%9A%84%E4%BD%8D%E7%BD%AE`,
  )
})
