import { type Bare, path, service } from '@/common/request/service'
import type { LocatedPerson } from '@/modules/inspection/shared/persons'
import type { ReportCode } from '@/modules/inspection/shared/reports'
import { hosts } from './module'

const reports = service(hosts.specialReport)

/** What the service adds once a report is submitted, and once an inspector has confirmed it. */
export interface Signed {
  createName?: string | null
  createTime?: string | null
  confirmName?: string | null
  confirmTime?: string | null
}

/** One report that is asked of the mine, or that it wrote by itself. */
export interface PushItem {
  pushId: string
  reportDate: string
  status: string | number
  createUser?: string | null
  createTime?: string | null
  confirmName?: string | null
  confirmTime?: string | null
}

export interface KindCount {
  pushItmeCode: string
  pushItmeName: string
  typeCount: string | number
}

type Figure = string | number | null

/** Fields that the app doesn't know travel back with the rest. */
export interface Workface {
  workfaceName?: string
  designLength?: Figure
  /** On the reported day, and up to its end. */
  dayDriveLength?: Figure
  driveLength?: Figure
  remainLength?: Figure
  coalOutput?: Figure
  startTime?: string
}

/** The names mislead: `pickWFaces` are the heading faces (掘进), `digWfaces` the coal faces (回采). */
export interface DiggingReport extends Signed {
  reportDate: string
  pickWFaces?: Workface[] | null
  digWfaces?: Workface[] | null
}

/** The heading faces (掘进) and the coal faces (回采) of a day, before its report. */
export interface DayWorkfaces {
  csDesignList?: Workface[] | null
  csWorkFaceList?: Workface[] | null
}

export interface ElectricityReport extends Signed {
  reportDate: string
  type?: string
  electricityConsumption?: Figure
}

export interface EmploymentReport extends Signed {
  reportDate: string
  contractSignerNumber?: Figure
  peopleEnsuranceNumber?: Figure
  playersNumber?: Figure
  pid?: string
}

export interface LocatedShift {
  psClassCode?: string
  psClassName?: string
  personNum?: Figure
  psTHistoryResultList?: LocatedPerson[] | null
}

export interface ShiftReport {
  shiftName?: string
  shiftCode?: string
  /** Counted by the person-location system, with the persons behind the count. */
  operatorPosNum?: Figure
  operatorDetailList?: LocatedPerson[] | null
  lampTakeNum?: Figure
  /** Counted by the mine itself. */
  operatorPosNumHand?: Figure
}

export interface UndergroundReport extends Signed {
  reportDate: string
  peopleInfo?: ShiftReport[] | null
}

interface WorkfacePage {
  records?: { csWorkFaceCode?: string; csWorkFaceName?: string }[] | null
}
type WorkfaceQuery = { csOrgCode: string; current: number; size: number } | undefined

export const specialReportApi = {
  getPushItemCountByType: () => reports.get<KindCount[]>(path`/vx-slen-c/slenSpecialPushItem/getPushItemCountByType`),
  getPushItemListPage: (query: { type: ReportCode; current: number; size: number }) =>
    reports.get<{ records?: PushItem[] | null; total?: number }>(
      path`/vx-slen-c/slenSpecialPushItem/pushItemListPage`,
      query,
    ),
  getroleoperationauth: () =>
    reports.get<boolean>(path`/vx-slen-c/mineRoleOperationAuth/getOperationAuth`, { operationCode: 'special_report' }),
  /** Whether that day or month is reported already. */
  getReportExistJudge: (reportDate: string, pushItmeCode: ReportCode) =>
    reports.get<boolean>(path`/vx-slen-c/slenSpecialPushItem/reportExistJudge`, { reportDate, pushItmeCode }),
  putWithdraw: (id: string) => reports.put(path`/vx-slen-c/slenSpecialPushItem/withdraw`, undefined, { query: { id } }),

  getWorkfacesInfo: (time?: string) =>
    reports.get<DayWorkfaces>(path`/vx-slen-c/specReportDigWorkfaceInfo/getWorkfacesInfo`, { time }),
  specReportReturnDetail: (id: string) =>
    reports.get<Bare<DiggingReport>>(path`/vx-slen-c/specReportDig/getByPid/${id}`),
  specReportDigAdd: (report: object) => reports.post(path`/vx-slen-c/specReportDigWorkface`, report),

  specReportElecConsumeDetail: (id: string) =>
    reports.get<ElectricityReport>(path`/vx-slen-c/specReportElecConsume/${id}`),
  specReportElecConsumeAdd: (report: ElectricityReport) =>
    reports.post(path`/vx-slen-c/specReportElecConsume/add`, report),
  specReportEmployDetail: (id: string) => reports.get<EmploymentReport>(path`/vx-slen-c/specReportEmploy/${id}`),
  specReportEmployAdd: (report: EmploymentReport) => reports.post(path`/vx-slen-c/specReportEmploy/add`, report),
  getPersonDetail: (date: string) =>
    reports.get<LocatedShift[]>(path`/stoneowl-app/psTInfoClass/getClassInfoDetail`, { date }),
  specReportUndermineOperatorDetail: (id: string) =>
    reports.get<UndergroundReport>(path`/vx-slen-c/specReportUndermineOperator/${id}`),
  specReportUndermineOperatorAdd: (report: UndergroundReport) =>
    reports.post(path`/vx-slen-c/specReportUndermineOperator/add`, report),

  getCoalReturnWorkFacePage: (query: WorkfaceQuery) =>
    reports.get<WorkfacePage>(path`/enterprisee-services/coalReturnWorkFace/coalReturnWorkFacePage`, query),
  getCoalDriveWorkFacePage: (query: WorkfaceQuery) =>
    reports.get<WorkfacePage>(path`/enterprisee-services/coalDriveWorkFace/coalDriveWorkFacePage`, query),
}
