/*
 * Describes and sends the requests about risks, hidden dangers and data transmission, all through
 * one service bound to the module's host. The types only describe the answers and check nothing at
 * run time. Many fields are optional or null, so the code that shows them has to supply dashes or
 * empty texts.
 */
import { type Bare, path, service } from '@/common/request/service'
import type { Told } from '@/components/records/sheet'
import { hosts } from './module'

const calls = service(hosts.doubleControlLocation)

type Text = string | null
/**
 * A count may come as text, such as '7', or as a number. Null is not zero: the charts draw it as
 * '-'.
 */
type Figure = string | number | null

export interface BarAnswer {
  titles?: Text[] | null
  /**
   * Matched to the titles by place. `barChart` writes '-' where a title has no value.
   */
  values?: Figure[] | null
}
export interface PieAnswer {
  names?: Text[] | null
  /**
   * These carry names of their own, unlike the values of the bars. Without any of them, `pieChart`
   * gives each entry of `names` an equal slice.
   */
  values?: { name?: Text; value?: Figure }[] | null
}

/** How a kind of thing is counted on the overview. */
interface Counts {
  bars: (type: number) => ReturnType<typeof calls.get<BarAnswer | null>>
  pie: () => ReturnType<typeof calls.get<PieAnswer | null>>
}

export interface RiskRow {
  id: string | number
  pointName?: Text
  riskLevelName?: Text
  responsibleUserName?: Text
  createDate?: Text
}

export interface DangerRow {
  id: string | number
  troubleCode?: Text
  customLevelName?: Text
  pointName?: Text
  reportDate?: Text
  reportUserName?: Text
  validateUserName?: Text
  validateDate?: Text
  rectUserName?: Text
  rectDate?: Text
  reviewUserName?: Text
  reviewDate?: Text
  resultsName?: Text
}

/** The days of a mine's transmission, with a curve for each of its systems. */
export interface TransmissionRates {
  legendList?: Text[] | null
  xaxisList?: (string | number)[] | null
  /**
   * Only one of the two series lists is drawn at a time: `ratesChart` picks it by its `areOnline`
   * flag.
   */
  seriesOnlineList?: RateSeries[] | null
  seriesUploadList?: RateSeries[] | null
}
interface RateSeries {
  name?: Text
  type?: Text
  datas?: Figure[] | null
}

/**
 * Risks and dangers answer in the same shapes, so a caller can take either object and needs no
 * separate code for each.
 */
const risks: Counts = {
  bars: (type) => calls.get(path`/vx-smpd/risk/eprisklist/barCharts`, { type }),
  pie: () => calls.get(path`/vx-smpd/risk/eprisklist/pieCharts`),
}
const dangers: Counts = {
  bars: (type) => calls.get(path`/vx-smpd/hid/hidtroublelist/barCharts`, { type }),
  pie: () => calls.get(path`/vx-smpd/hid/hidtroublelist/pieCharts`),
}

export const doubleControlApi = {
  risks,
  dangers,
  StatisticsTotal: () =>
    calls.get<{ riskCount?: Figure; hidCount?: Figure } | null>(path`/vx-smpd/systemInfo/statistics`),

  EprisklistTotal: (query: Record<string, string | number>) =>
    calls.get<{ list?: RiskRow[] | null; total?: Figure } | null>(path`/vx-smpd/risk/eprisklist/pageByPhone`, query),
  UrlGetEpriskDetail: (id: RiskRow['id']) => calls.get<Told | null>(path`/vx-smpd/risk/eprisklist/getById`, { id }),
  // A `Bare` answer goes through `bareOf` before its rows are used, as `riskFilters` does with
  // this one and with the accident types.
  DictList: (dictType: string) =>
    calls.get<Bare<{ dictName: string; dictValue: string | number }[] | null>>(path`/vx-smpd/sys/dict/list`, {
      dictType,
    }),
  SysaccidentTypeList: () =>
    calls.get<Bare<{ accidentTypeName: string; accidentTypeCode: string | number }[] | null>>(
      path`/vx-smpd/sys/sysaccidenttype/list`,
    ),

  /** How many dangers there are in each state, by the code of the state. */
  UrlGetStaticStatus: () => calls.get<Record<string, Figure> | null>(path`/vx-smpd/hid/hidtroublelist/StaticStatus`),
  // `dangerStates` holds the codes of the single states, such as '3' for 已整改.
  UrlGetHidtroublelist: (query: { status: string; current: number }) =>
    calls.get<{ records?: DangerRow[] | null; total?: Figure } | null>(
      path`/vx-smpd/hid/hidtroublelist/getPage`,
      query,
    ),
  UrlGettHidtroubleDetail: (id: DangerRow['id']) =>
    calls.get<Bare<Told | null>>(path`/vx-smpd/hid/hidtroublelist/getDetailById`, { id }),

  OrgTransportLineInfo: (query: { startDate: string; endDate: string; orgCode: string }) =>
    calls.get<TransmissionRates | null>(path`/bs-pitmon/appOrgTranportStatus/getAppOrgTransportLineInfo`, query),
}
