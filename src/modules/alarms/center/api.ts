import { path, service } from '@/common/request/service'
import type { AlarmRecord, Figure } from '@/modules/alarms/shared/records'
import { searchCalls } from '@/modules/alarms/shared/search/searchCalls'
import { hosts } from './module'

const alarmCenter = service(hosts.alarmCenter)

/** The area, and the alarms in it, that a service counts. */
export interface AreaQuery {
  logicOrgId: string
  logicTreeCode: string
  /** "1" for long alarms, "0" for short ones. Each state has its own bound between them. */
  durtime?: string
  startDate?: string
  endDate?: string
}

/** An area below the one asked for. Its numbers have other names for each state of alarms. */
export type AreaRow = { logicOrgId: string; logicOrgShortName?: string | null } & Record<string, Figure | undefined>

export type MineRow = { mineCode: string; mineShortName?: string | null } & Record<string, Figure | undefined>

/** A page of mines, with how many mines and alarms there are in all. */
export interface MinePage {
  alarmMineNum?: Figure
  alarmNum?: Figure
  records?: MineRow[] | null
}
interface PageQuery extends AreaQuery {
  current: number
  size: number
}

const areas = (to: ReturnType<typeof path>) => (query: AreaQuery) => alarmCenter.get<AreaRow[] | null>(to, query)
const mines = (to: ReturnType<typeof path>) => (query: PageQuery) => alarmCenter.get<MinePage | null>(to, query)
const count = (to: ReturnType<typeof path>) => (query: AreaQuery) => alarmCenter.get<number | null>(to, query)

export const alarmCenterCenterApi = {
  getRealCount: count(path`/rozuze3/center/alarm/getRealCount`),
  getProcessingCount: count(path`/rozuze3/center/alarm/getProcessingCount`),
  getProcessedCount: count(path`/rozuze3/center/alarm/getProcessedCount`),

  getRealAreaCountVoList: areas(path`/rozuze3/center/alarm/getRealAreaCountVoList`),
  LoadHisAlarmNoDealClassForLow: areas(path`/rozuze3/center/alarm/getProcessingAreaCountVoList`),
  LoadHisAlarmDealClassForLow: areas(path`/rozuze3/center/alarm/getProcessedAreaCountVoList`),

  LoadRealAlarmSummaryForLeaf: mines(path`/rozuze3/center/alarm/getRealMineCountVoPage`),
  LoadHisAlarmNoDealClassForLeaf: mines(path`/rozuze3/center/alarm/getProcessingMineCountVoPage`),
  LoadHisAlarmDealClassForLeaf: mines(path`/rozuze3/center/alarm/getProcessedMineCountVoPage`),
  LoadAlarmDetail: mines(path`/rozuze3/center/alarm/getMineCountVoPage`),

  ...searchCalls(alarmCenter),

  LoadSearchMixedAlarmDetail: (search: object) =>
    alarmCenter.post<{ records?: AlarmRecord[] | null; alarmNum?: Figure } | null>(
      path`/rozuze3/center/alarm/getAlarmDetailPage`,
      search,
    ),
}
