/*
 * Describes the layers of the mine map and loads the chosen one. `layersOf` picks the layers of
 * the user's products from the catalogue, and `loadLayer` calls the layer's own `load`, which
 * brings the differing replies of the services into one form. The mines are then grouped by
 * comparing their status with the legend. The legend therefore decides both which mines appear and
 * in which order their groups come.
 */
import { dataOf, listOf } from '@/common/request/unwrap'
import { type AreaQuery, type MapMine, onePicMapApi } from '../api'

interface MineState {
  text: string
  /** The `status` of a mine in this state. */
  status: string
  colour: string
}

interface Place {
  area: AreaQuery
  orgCode: string
}

interface Answer {
  mines: MapMine[] | null
  /** How many mines are in each state, in the legend's order, if the service counts them itself. */
  counts?: (number | null)[] | null
}

export interface MapLayer {
  product: string
  type: string
  name: string
  legend: MineState[]
  load: (place: Place) => Promise<Answer>
}

/** The mines in one state of a layer. */
export type StateGroup = MineState & { mines: MapMine[]; count?: number | null }

/**
 * The status defaults to the label, for services that send the state in words, such as 已投保. Where
 * a service sends codes, the code is given as well, as in 异常 with 01.
 */
const red = (text: string, status = text): MineState => ({ text, status, colour: '#F1594B' })
const blue = (text: string, status = text): MineState => ({ text, status, colour: '#00BAFF' })
const grey = (text: string, status = text): MineState => ({ text, status, colour: '#AAAAAA' })
const yellow = (text: string, status = text): MineState => ({ text, status, colour: '#FFD633' })

/**
 * Gives no counts, so `loadLayer` counts the mines itself.
 */
const minesOf =
  (call: typeof onePicMapApi.getNetworkMapVoList, failText: string): MapLayer['load'] =>
  async ({ area }) => ({ mines: await listOf(call(area), failText) })

/** All layers, in the order in which they are offered. */
const catalogue: MapLayer[] = [
  {
    product: 'SLEN',
    type: 'SLEN_YH',
    name: '执法检查隐患',
    legend: [red('存在隐患', '1'), blue('无隐患', '0')],
    async load({ area }) {
      const { listMap } = await dataOf(onePicMapApi.getGisSlenData(area), '获取执法检查隐患失败')
      return { mines: listMap }
    },
  },
  {
    product: 'MWPAN',
    type: 'SLEN_NETWORK',
    name: '数据联网情况',
    legend: [red('异常', '01'), blue('正常', '00'), grey('未接入', '02')],
    load: minesOf(onePicMapApi.getNetworkMapVoList, '获取数据联网信息失败'),
  },
  {
    product: 'MWPAN',
    type: 'SLEN_SAFE',
    name: '安全监控报警情况',
    legend: [red('正在报警', '1'), blue('正常煤矿', '0')],
    load: minesOf(onePicMapApi.getCentSafeAlarmMapVoList, '获取安全监控数据失败'),
  },
  {
    product: 'MWPAN',
    type: 'SLEN_FAULT',
    name: '当年事故情况',
    legend: [red('有事故', '1'), blue('无事故', '0')],
    load: minesOf(onePicMapApi.getCentAccidentMapVoList, '获取当年事故失败'),
  },
  {
    product: 'MWPAN',
    type: 'SLEN_PERSION',
    name: '井下人员情况',
    legend: [red('超员', '1'), blue('正常', '0')],
    // The mine and its state come as a pair. `status` is written after the spread, so it replaces
    // one that the mine may bring along. Without `personMineReal` it is undefined, which matches
    // no state.
    async load({ area }) {
      const pairs = await listOf(onePicMapApi.getPersonMineRealMapVoList(area), '获取井下人员情况失败')
      return {
        mines: pairs.map(({ coalMineInfo, personMineReal }) => ({
          ...coalMineInfo,
          status: personMineReal?.personOverAllowStatus,
        })),
      }
    },
  },
  {
    product: 'ZAROV',
    type: 'ZOV_YH',
    name: '安责险隐患',
    legend: [red('存在未整改隐患'), yellow('隐患已整改未核销'), blue('隐患已核销'), grey('不在服务范围')],
    // The counts are matched to the legend by position, so the legend must keep the order of
    // `riskCounts`. If that is null, the mines are counted instead.
    async load({ orgCode }) {
      const { mapPoints, riskCounts } = await dataOf(onePicMapApi.getRiskMap({ orgCode }), '获取安责险隐患失败')
      return { mines: mapPoints, counts: riskCounts?.map(({ value }) => value) }
    },
  },
  {
    product: 'ZAROV',
    type: 'ZOV_TB',
    name: '投保数据',
    legend: [blue('已投保'), red('未投保'), grey('不在参保范围')],
    // `insureValues` has to follow the legend's order too: [5, 2, 1] means 5 insured, 2 uninsured
    // and 1 out of scope.
    async load({ orgCode }) {
      const { allPoints, insureValues } = await dataOf(onePicMapApi.getInsureMap({ orgCode }), '获取投保数据失败')
      return { mines: allPoints, counts: insureValues }
    },
  },
  {
    product: 'ZAROV',
    type: 'ZOV_SERVICE',
    name: '服务状态',
    legend: [blue('已服务'), red('未服务'), grey('不在服务范围')],
    async load({ orgCode }) {
      const { allPoints, serviceValues } = await dataOf(onePicMapApi.getServiceMap({ orgCode }), '获取服务状态失败')
      return { mines: allPoints, counts: serviceValues }
    },
  },
]

export const layersOf = (products: string[]) => catalogue.filter(({ product }) => products.includes(product))

/** A mine whose state isn't in the legend is left out. */
export async function loadLayer(layer: MapLayer, place: Place): Promise<StateGroup[]> {
  const { mines, counts } = await layer.load(place)
  return layer.legend.map((state, index) => {
    // Some codes may come as numbers, so 1 has to match '1'. Null mines give empty groups, not an
    // error.
    const own = (mines ?? []).filter(({ status }) => String(status) === state.status)
    // The service's count wins even when it differs from the number of mines listed, and a null
    // entry in it stays null.
    return { ...state, mines: own, count: counts ? counts[index] : own.length }
  })
}
