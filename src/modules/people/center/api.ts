import { path, service } from '@/common/request/service'
import type { PageAnswer } from '@/components/lists/pagedList'
import { hosts as networkingHosts } from '@/modules/networking/center/module'
import type {
  MinePeopleSummary,
  PeopleArea,
  PeopleShift,
  PersonRecord,
  TrackAnswer,
} from '@/modules/people/shared/people'
import type { PeopleCurvePoint } from '@/modules/people/shared/peopleCurve'
import { hosts } from './module'
import type { PersonMineListQuery } from './store'

const personLocation = service(hosts.personLocation)
const network = service(networkingHosts.network)
/** These calls run one after another, under one loading text. */
const quiet = { doLoading: false }

type Figure = string | number | null

export interface AreaPeopleCounts {
  personUnderNum?: Figure
  personAllowedNum?: Figure
  leaderUnderNum?: Figure
  mineNoleaderNum?: Figure
  mineOverAllowedNum?: Figure
  /** With more than 800 people in one shift. */
  mineOverLimitNum?: Figure
  /** People in restricted areas. */
  overAreaNum?: Figure
}

/** A curve whose moments and values come in two lists. */
export interface PeopleTimeChart {
  xaxis?: string[] | null
  series?: { data?: Figure[] | null }[] | null
}

export interface NetworkSummary {
  summary?: { offlineCount?: Figure; onlineCount?: Figure } | null
  offlineChartData?: { day: string; count?: Figure }[] | null
}

export interface MinePeopleRow {
  csMineCode: string
  csMineShortname?: string | null
  psPersonsAllow?: Figure
  psPersonNum?: Figure
  psLeaderNum?: Figure
}

export interface MineSummary extends MinePeopleSummary {
  csMineCode?: string | null
  csMineShortname?: string | null
  csDataTime?: string | null
}

interface AreaQuery {
  logicTreeCode: string
  logicOrgId: string
  personLimitNum?: number
}

const chart = (to: ReturnType<typeof path>) => (query: AreaQuery) =>
  personLocation.get<PeopleTimeChart | null>(to, query, quiet)

export const personCenterStatApi = {
  /** How many mines send, and on how many days some didn't. */
  loadSummaryByLogicTreeCodeAndLogicOrgIdAndType: (query: AreaQuery & { logicOrgTreeCode: string; type: 'MKJXZYRY' }) =>
    network.get<NetworkSummary | null>(
      path`/rozuze3/center/network/loadSummaryByLogicTreeCodeAndLogicOrgIdAndType`,
      query,
      quiet,
    ),
  getMineRealCountVo: (query: object) =>
    personLocation.get<AreaPeopleCounts | null>(
      path`/rozuze3/center/person/personReal/getPersonMineRealCountVo`,
      query,
      quiet,
    ),
  getMinePersonNumChart: chart(path`/rozuze3/center/person/personHistory/getPersonNumChart`),
  getOverNumChart: chart(path`/rozuze3/center/person/personHistory/getOverNumChart`),
  getLeaderNumChart: chart(path`/rozuze3/center/person/personHistory/getLeaderNumChart`),
  getNoLeaderNumChart: chart(path`/rozuze3/center/person/personHistory/getNoLeaderNumChart`),

  getPersonMineRealDtoPage: (
    query: AreaQuery & Omit<PersonMineListQuery, 'backName'> & { mineName?: string; current: number; size: number },
  ) =>
    personLocation.get<PageAnswer<MinePeopleRow> | null>(
      path`/rozuze3/center/person/personReal/getPersonMineRealDtoPage?current=${query.current}&size=${query.size}`,
      query,
    ),
}

export const personCenterMineApi = {
  getMineInfo: (mineCode: string) => personLocation.get<MineSummary | null>(path`/rozuze3/psTRealMine/${mineCode}`),
  getPsRealMineListByTimeRange: (query: { mineCode: string; startTime: string; endTime: string }) =>
    personLocation.post<PeopleCurvePoint[] | null>(path`/rozuze3/psTRealMine/getPsRealMineListByTimeRange`, undefined, {
      query,
    }),
  getAreaAndStationList: (mineCode: string) =>
    personLocation.get<PeopleArea[] | null>(path`/rozuze3/psTInfoArea/getAreaAndStationList/${mineCode}`),
  getAllInfoClass: (mineCode: string) =>
    personLocation.get<PeopleShift[] | null>(path`/rozuze3/psTInfoClass/getAllInfoClass`, { mineCode }),
}

export const personCenterStaffApi = {
  getPsReal: (query: object) =>
    personLocation.get<PageAnswer<PersonRecord> | null>(path`/rozuze3/staff/getPsRealResult`, query),
  getPsHisReal: (query: object) =>
    personLocation.get<PageAnswer<PersonRecord> | null>(path`/rozuze3/staff/getPsHisResult`, query),
  getPersonRel: (query: { psCard: string; enterTime: string; mineCode: string }) =>
    personLocation.get<PersonRecord | null>(path`/rozuze3/staff/getRealResult`, query),
  getPersonInfo: (query: { personCard: string; mineCode: string }) =>
    personLocation.get<PersonRecord | null>(path`/rozuze3/staff/getPersonInfo`, query),
  getPersonResultTrack: (query: object) =>
    personLocation.get<TrackAnswer | null>(path`/rozuze3/psTInfoPerson/loadPersonResultTrack`, query),
}
