import { path, service } from '@/common/request/service'
import type { AlarmRecord, DictEntry, DictTree, Figure } from '@/modules/alarms/shared/records'
import { hosts } from './module'

const alarmCenter = service(hosts.alarmCenter)

/** What a figure is counted in. */
export interface AreaQuery {
  logicOrgId: string
  logicTreeCode: string
  /** "1" for alarms that last longer than the bound of their state, "0" for the others. */
  durtime?: string
  startDate?: string
  endDate?: string
}

/** An area below the one asked for; each state counts its own kinds. */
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

  findTreeInitDict: () =>
    alarmCenter.get<DictTree[] | null>(path`/enterprisee-services/dict/initDict/findTreeInitDict`, {
      parentDictCode: 'TRANSDUCER_TYPE',
    }),
  getInitDictByCode: (dictCode: 'ALARM_PREDICTION_CATEGORY' | 'ALARM_HANDLE_OPERATE') =>
    alarmCenter.get<DictEntry[] | null>(path`/enterprisee-services/dict/initDict/getInitDictByCode`, { dictCode }),

  LoadSearchMixedAlarmDetail: (search: object) =>
    alarmCenter.post<{ records?: AlarmRecord[] | null; alarmNum?: Figure } | null>(
      path`/rozuze3/center/alarm/getAlarmDetailPage`,
      search,
    ),
}
