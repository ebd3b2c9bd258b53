/*
 * Sends the requests about mines and their safety sensors, all through one service bound to the
 * `safe` host. Some calls cover an area, with pages of mines, rates and alarms; others ask for
 * stations, types, records and curves of sensors. The two calls for sensor curves take an abort
 * signal, so that the caller can cancel a request it no longer needs.
 */
import { type Bare, path, service } from '@/common/request/service'
import { asBlob, type CurveQuery } from '@/components/curve/curves'
import type { PageAnswer } from '@/components/lists/pagedList'
import type { SensorTypeGroup, TransducerRecord, TransducerStatistics, TrendPoint } from '@/components/sensors/sensors'
import { hosts } from './module'

const safe = service(hosts.safe)
/** These calls show no loading text of their own: the screen tells what is loading. */
const quiet = { doLoading: false }

type Figure = string | number | null

/** A mine with how many sensors it has, and how many of them alarm. */
export interface MineSensorCount {
  /**
   * The key for the calls about one mine, such as those for its stations and sensor types.
   */
  csMineCode: string
  orgFullName?: string | null
  transducerNum?: Figure
  transducerAlarmNum?: Figure
}

export interface AreaQuery {
  logicTreeCode: string
  logicOrgId: string
}

interface MinePage extends AreaQuery {
  csMineName?: string
  current: number
  size: string
}

/** A page of mines, with the sums of them all. */
export interface MinePageAnswer extends PageAnswer<MineSensorCount> {
  mineNumSum?: Figure
  mineAlarmNumSum?: Figure
  transducerNumSum?: Figure
  transducerAlarmNumSum?: Figure
}

export interface SensorStation {
  /**
   * Comes as text or as a number, so convert it before a strict comparison.
   */
  ssStationCode: string | number
  ssStationName?: string | null
  ssStationLocation?: string | null
}

export interface SensorTypeOption {
  ssTransducerType: string
  ssTransducerName?: string | null
  /** Smaller ones first. */
  sort?: Figure
}

/**
 * Builds a call from its path alone, since both lists of mines send the same page query and expect
 * the same rows and sums.
 */
const mines = (to: ReturnType<typeof path>) => (page: MinePage) => safe.postPage<MinePageAnswer | null>(to, page)

export const safeCenterApi = {
  getSsTStationInfoList: (csMineCode: string) =>
    safe.get<SensorStation[] | null>(path`/rozuze3/center/centSafetyMonitor/getSsTStationInfoList`, { csMineCode }),
  getSsTTypesTransducerList: (csMineCode: string) =>
    safe.get<SensorTypeOption[] | null>(path`/rozuze3/center/centSafetyMonitor/getSsTTypesTransducerList`, {
      csMineCode,
    }),

  getSsMineAlarmPage: mines(path`/rozuze3/center/centSafetyMonitor/getSsMineAlarmAndCountPage`),
  queryMineVo: mines(path`/rozuze3/center/centSafetyMonitor/queryMineVo`),

  getMineTransVo: (area: AreaQuery) =>
    safe.get<{ date: string; rate?: Figure }[] | null>(
      path`/rozuze3/center/centSafetyMonitor/getRateList`,
      area,
      quiet,
    ),
  getMineAlarmLine: (query: AreaQuery & { startTime: string; endTime: string }) =>
    safe.get<TrendPoint[] | null>(path`/rozuze3/center/centSafetyMonitor/getMineAlarmLine`, query, quiet),
  // This query names the tree `logicOrgTreeCode` and not `logicTreeCode`, so an `AreaQuery` does
  // not fit and the fields are spelled out.
  loadSummaryOneTypeNetworkData: (query: { logicOrgTreeCode: string; logicOrgId: string; type: 'MKAQJKXT' }) =>
    safe.get<{ onlineCount?: Figure; offlineCount?: Figure } | null>(
      path`/rozuze3/center/network/loadSummaryOneTypeNetworkData`,
      query,
      quiet,
    ),

  // The mine's code goes out as `mineCode` here, but as `csMineCode` in the calls for stations,
  // sensor types and the sensor search.
  getTransducerInfoStatics: (mineCode: string) =>
    safe.get<TransducerStatistics | null>(path`/rozuze3/safety/getTransducerInfoStatics`, { mineCode }),
  getTransducerList: (query: object) =>
    safe.get<PageAnswer<TransducerRecord> | null>(path`/rozuze3/safety/getTransducerList`, query),
  // The signal belongs to a single request, so it is added to the shared `quiet` options in a new
  // object and leaves them unchanged.
  getTransducerLine: (query: object, signal: AbortSignal) =>
    safe.get<TrendPoint[] | null>(path`/rozuze3/safety/getTransducerLine`, query, { ...quiet, silent: true, signal }),
  sensorSearch: (csMineCode: string) =>
    safe.post<{ sensorInfoModelList?: SensorTypeGroup[] | null } | null>(path`/rozuze3/ssTAnalogInfo/sensorSearch`, {
      location: '',
      mTransducerType: '',
      kTransducerType: '',
      csMineCode,
    }),
  // `maxLen` stands after the query's fields, so 500,000 holds even if the query brings a value of
  // its own. The answer is typed as a `Blob` and not as points, unlike that of
  // `getTransducerLine`.
  showLine: (query: CurveQuery, signal: AbortSignal) =>
    safe.get<Bare<Blob>>(path`/rozuze3/lineGraph/showLine2`, { ...query, maxLen: 500_000 }, { ...asBlob, signal }),
}
