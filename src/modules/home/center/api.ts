/*
 * Gathers the requests behind the map, the regional figures, a mine's overview and the governance
 * reports. Each goes through a client bound to one host, and the same path may be asked of two
 * hosts. Most only pass on a query and type the answer. getCurrentStatusList alone combines
 * several answers, bringing three systems into one shape of time and status.
 */
import { type Bare, path, service } from '@/common/request/service'
import { given } from '@/common/request/unwrap'
import type { MineRecord } from '@/modules/basicInfo/dossier/store'
import { hosts } from './module'

/**
 * One client for each host of the module. Paths alone don't tell the host: the same safety and
 * people paths are asked of more than one client below.
 */
const zov = service(hosts.zov)
const slenc = service(hosts.slenc)
const network = service(hosts.network)
const basicInfo = service(hosts.basicInfo)
const personLocation = service(hosts.personLocation)
const accident = service(hosts.accident)
const safe = service(hosts.safe)

/**
 * The map layers from getGisSlenData on take this pair, while the first three take a single
 * orgCode.
 */
export interface AreaQuery {
  logicTreeCode: string
  logicOrgId: string
}

/** A mine on the map, with its state in the layer that is shown. */
export type MapMine = MineRecord & { status?: string | number; personOverAllowStatus?: string | number }

/**
 * Here the mine is nested, and its state lies beside it in personMineReal, which may be null. The
 * other layers give MapMine entries directly.
 */
export interface PersonMine {
  coalMineInfo: MapMine
  personMineReal?: { personOverAllowStatus: string | number } | null
}

/**
 * The answers differ by layer: the first three bring figures along with their points, under
 * allPoints or mapPoints, getGisSlenData has its points in listMap, and the rest are plain lists.
 * These requests don't take the quiet options, unlike the statistics below.
 */
export const onePicMapApi = {
  getServiceMap: (query: { orgCode: string }) =>
    zov.get<{ serviceValues: number[] | null; allPoints: MapMine[] | null }>(
      path`/zarov-app/servicePlan/getServiceMap`,
      query,
    ),
  // Its counts are objects with a value, where the service and insurance maps give bare numbers.
  getRiskMap: (query: { orgCode: string }) =>
    zov.get<{ riskCounts: { value: number }[] | null; mapPoints: MapMine[] | null }>(
      path`/zarov-app/srvExpertDiagnose/getRiskMap`,
      query,
    ),
  getInsureMap: (query: { orgCode: string }) =>
    zov.get<{ insureValues: number[] | null; allPoints: MapMine[] | null }>(
      path`/zarov-app/CoalMineMap/getInsureMap`,
      query,
    ),
  getGisSlenData: (query: AreaQuery) =>
    slenc.get<{ listMap: MapMine[] | null }>(path`/vx-slen-c/GisMonitorIndex/getGisSlenData`, query),
  // This and the next two send the area as the body of a POST, though they only read.
  getNetworkMapVoList: (area: AreaQuery) =>
    network.post<MapMine[]>(path`/rozuze3/center/network/getNetworkMapVoList`, area),
  getCentSafeAlarmMapVoList: (area: AreaQuery) =>
    network.post<MapMine[]>(path`/rozuze3/center/centSafetyMonitor/getCentSafeAlarmMapVoList`, area),
  getCentAccidentMapVoList: (area: AreaQuery) =>
    network.post<MapMine[]>(path`/rozuze3/center/accident/info/getCentAccidentMapVoList`, area),
  getPersonMineRealMapVoList: (query: AreaQuery) =>
    network.get<PersonMine[]>(path`/rozuze3/center/person/personReal/getPersonMineRealMapVoList`, query),
}

export interface MineSearch extends AreaQuery {
  /**
   * The page number is a number but the page size a string, as in the report's paged query.
   */
  current: number
  size: string
  csMineName: string
}

export const basicInfoStatisticsApi = {
  // Turns off doLoading but not the messages, since silent isn't set as it is in quiet. The
  // records may be absent from a page, so a caller needs a fallback for them.
  getCentCorpBasicPage: (search: MineSearch) =>
    basicInfo.postPage<{ records?: MineRecord[]; total: number }>(
      path`/rozuze3/center/coal/basic/getCentCorpBasicPage`,
      search,
      { doLoading: false },
    ),
}

export interface RegionCounts {
  csMineCodeNum: number
  csMineIndexNum: number
  networkingNum: number
}

/** These requests run together, some of them again by themselves: only their screen tells that they run, or fail. */
const quiet = { doLoading: false, silent: true }

/**
 * The queries are typed as plain objects, so the compiler doesn't check their fields. Each request
 * has to pass quiet itself; a new one that leaves it out would behave unlike the rest.
 */
export const onePicStatApi = {
  getRegionalStatisticsInfo: (query: object) =>
    basicInfo.get<RegionCounts>(path`/rozuze3/center/coal/basic/getRegionalStatisticsInfoVo`, query, quiet),
  // Only notConnected is sure to be there by its type; the online and offline counts may be absent
  // and need a default before they are added up.
  loadSummaryUnionNetworkData: (query: object) =>
    network.get<{ offlineCount?: number; onlineCount?: number; notConnected: number }>(
      path`/rozuze3/center/network/loadSummaryUnionNetworkData`,
      query,
      quiet,
    ),
  // Series, their data and the values are each optional, and a value may be text, so it has to be
  // converted before any sum.
  getAccidentChartModel: (query: object) =>
    accident.get<{ series?: { data?: { label: string; value?: string | number | null }[] }[] }>(
      path`/rozuze3/center/accident/info/getAccidentChartModel`,
      query,
      quiet,
    ),
  getMineRealCountVo: (query: object) =>
    personLocation.get<{ personUnderNum: number; personAllowedNum: number; mineNoleaderNum: number }>(
      path`/rozuze3/center/person/personReal/getPersonMineRealCountVo`,
      query,
      quiet,
    ),
  // This and the next three name no type for their answers, so the screens that read them must
  // know the shape.
  getMinePersonNumChart: (query: object) =>
    personLocation.get(path`/rozuze3/center/person/personHistory/getPersonNumChart`, query, quiet),
  getTransducerCount: (body: object) =>
    safe.post(path`/rozuze3/center/centSafetyMonitor/getTransducerCount`, body, quiet),
  getTranAlarm10DaysInfoVo: (query: object) =>
    safe.get(path`/rozuze3/center/centSafetyMonitor/getTranAlarm10DaysInfoVo`, query, quiet),
  getYearSlenCount: (query: object) => slenc.get(path`/vx-slen-c/slenHandlingDecision/getYearSlenCount`, query, quiet),
}

/**
 * One shape for two kinds of record: sensors are read by status, people by transmissionState. Both
 * fields may be a number or a text, which is why they are compared as text below.
 */
interface Transmission {
  csDataTime?: string
  status?: string | number | null
  transmissionState?: string | number | null
}

/** Whether a mine's sensors send their data. The safety service and the networking service both know. */
const sensorsOf = (from: typeof safe, mineCode: string) =>
  from.get<Transmission | null>(path`/rozuze3/safety/getTransducerInfoStatics`, { mineCode }, quiet)
/** Whether the positions of a mine's people arrive. The people service and the networking service both know. */
const peopleOf = (from: typeof safe, mineCode: string) =>
  from.get<Transmission | null>(path`/rozuze3/psTRealMine/${mineCode}`, undefined, quiet)

/** The requests of a mine's overview. */
export const mineStatApi = {
  getMineHomeCount: (mineCode: string) =>
    slenc.get(path`/vx-slen-c/slenHandlingDecision/getMineHomeCount`, { mineCode }, quiet),
  // Asks the safety service itself, whereas getCurrentStatusList asks the networking service for
  // the same path. The two answers needn't agree.
  getTransducerInfoStatics: (mineCode: string) => sensorsOf(safe, mineCode),
  getMineInfo: (mineCode: string) => peopleOf(personLocation, mineCode),
  // The range travels in the query of a POST without a body. Spreading quiet into a new object
  // keeps the query out of the options that the other requests share.
  getPsRealMineListByTimeRange: (query: { mineCode: string; startTime: string; endTime: string }) =>
    personLocation.post(path`/rozuze3/psTRealMine/getPsRealMineListByTimeRange`, undefined, { ...quiet, query }),
  getAppOrgTransportLineInfo: (orgCode: string) =>
    network.get(path`/bs-pitmon/appOrgTranportStatus/getAppOrgTransportLineInfo`, { orgCode }, quiet),
  getAccidentChartModelMine: (csMineCode: string) =>
    accident.get(path`/rozuze3/center/accident/info/getAccidentChartModelMine`, { csMineCode }, quiet),

  /** Whether each of the mine's three systems sends its data. */
  async getCurrentStatusList(mineCode: string) {
    // The three run at once, and their order here must match the names on the left. If one of them
    // rejects, the whole call rejects; only an answer without a record is bridged below.
    const [safety, people, systems] = await Promise.all([
      sensorsOf(network, mineCode),
      peopleOf(network, mineCode),
      network.get<{ code: string; newestTime?: string | null; statusName?: string | null }[] | null>(
        path`/bs-pitmon/appOrgTranportStatus/getCurrentStatusList`,
        { orgCode: mineCode },
        quiet,
      ),
    ])
    // Shared by the safety and people states when there is no record, or when its state is null or
    // empty.
    const unknown = { time: '-', status: '-' }
    // A system that doesn't know the mine has no record of it. The other two are still shown.
    const state = ({ data: body }: typeof safety, field: 'status' | 'transmissionState') => {
      // Takes the answer's body and the field that holds the state, since the two records keep it
      // under different names.
      const record = given(body)
      // Turned into text first, so that a state of 0 becomes '0' and counts as sent, where a plain
      // truth test would take it for missing.
      const sent = String(record?.[field] ?? '')
      // Both 1 and '1' give 异常, and any other state that isn't empty gives 正常. A record with the
      // state 0 but no csDataTime thus reads '-' and 正常.
      return sent ? { time: record?.csDataTime ?? '-', status: sent === '1' ? '异常' : '正常' } : unknown
    }
    // The third answer lists several systems, told apart by code. An absent list or entry leaves
    // video undefined, and both of its texts fall back to '-'.
    const video = given(systems.data)?.find(({ code }) => code === 'MKTXJSXT')
    // The video status is the service's own wording, while the other two are worded here. Its
    // dashes replace null and undefined only, so an empty text stays empty.
    return {
      safe: state(safety, 'status'),
      person: state(people, 'transmissionState'),
      video: { time: video?.newestTime ?? '-', status: video?.statusName ?? '-' },
    }
  },
}

/** What an insurer did in a period. */
export interface InsurerReport {
  /**
   * The lists may be null even though their counts are plain numbers, so a list needs a check
   * before its length is taken.
   */
  orgName: string
  orgCode: string
  serCount: number
  infCount: number
  infs: unknown[] | null
  mineCount: number
  newCount: number
  newRisks: string[] | null
  newMajCount: number
  newMajRisks: string[] | null
  canCount: number
  canRisks: string[] | null
}

/** What an inspection group did in a period. */
export interface GroupReport {
  /**
   * Groups are identified by orgId, insurers by orgCode. All figures here are counts, without
   * lists behind them.
   */
  orgName: string
  orgId: string
  onsiteNum: number
  reexamineNum: number
  findAccidentNum: number
  reexamineAccidentNum: number
  checkMineNum: number
  confirmAccidentNum: number
  normalAccidentNum: number
  seriousAccidentNum: number
}

export const coGovernanceReportApi = {
  // A union with unknown is itself unknown in TypeScript, so the caller has to make sure that it
  // holds a list before it reads any report.
  report: (query: object) => zov.get<Bare<InsurerReport[] | unknown>>(path`/zarov-app/runReport/report`, query),
}

export const coGovernanceOperationApi = {
  // Unlike the insurers' report, its query is typed: both ends of the period are required, as
  // text.
  getOperationReport: (query: { beginDate: string; endDate: string }) =>
    slenc.get<GroupReport[]>(path`/vx-slen-c/slenHandlingDecision/getOperationReport`, query),
}
