import { path } from '@/common/request/service'
import type { Figure } from '@/modules/inspection/shared/reportRecords'
import { slenc } from '../../api'

/** Which groups of a region were at a mine on a day. */
export interface RegionDay {
  orgName?: string | null
  hasArriveNum?: Figure
  unArriveNum?: Figure
  dayReportDeptInfoDtos?: GroupArrival[] | null
}

export interface GroupArrival {
  deptId: string | number
  deptName?: string | null
  hasArrive?: boolean | string | null
}

/** What a group, or all groups of a region, did within some days. */
export interface Checks {
  orgName?: string | null
  checkMineNum?: Figure
  findAccidentNum?: Figure
  reexamineNum?: Figure
}
export interface GroupChecks extends Checks {
  orgId: string | number
}
export interface RegionChecks extends Checks {
  deptList?: GroupChecks[] | null
}

/** A group's mines of one day. */
export interface DayOut {
  date?: string | number | null
  datas?: MineVisit[] | null
}

export interface MineVisit {
  mineCode: string
  mineName?: string | null
  findNum?: Figure
  reexamineNum?: Figure
  /** The names of those who were at the mine. */
  arrivePeople?: string | null
  /** The names of those who went underground. */
  wellPeople?: string | null
}

interface Span {
  startDate: string
  endDate: string
}

export const slencLeaderReportApi = {
  getDayReportforJuzhang: (date: string) =>
    slenc.get<RegionDay[] | null>(path`/vx-slen-c/report/getDayReportforJuzhang`, { date }),
  getCheckInfoforJuzhang: (span: Span) =>
    slenc.get<RegionChecks[] | null>(path`/vx-slen-c/slenHandlingDecision/getCheckInfoforJuzhang`, span),
  getCheckInfoByDeptId: (query: Span & { deptId: string | number }) =>
    slenc.get<DayOut[] | null>(path`/vx-slen-c/slenHandlingDecision/getCheckInfoByDeptId`, query),
}

export type Counts = Record<string, Figure | undefined>

export const slencStatisticsApi = {
  getYearSlenCount: () => slenc.get<Counts | null>(path`/vx-slen-c/slenCheckUpOnsite/getCheckInfoStatistics`),
  getHiddenData: (month: string) =>
    slenc.get<Counts | null>(path`/vx-slen-c/slenHandlingAccident/zhtjAccdentData`, { month }),
  getMineCheckData: (month: string) => slenc.get<Counts | null>(path`/vx-slen-c/spass/addSpecReportBase`, { month }),
}
