/*
 * Describes the special reports that a mine files and the requests for them, all sent through one
 * service. Push items say what is asked for and how far it has come; the other types hold the
 * figures for digging, electricity, employment, persons underground and blasting materials.
 * Reading a submitted report mostly goes through `reportCalls`, which inspectors share, while
 * writing is done here. Many fields may be null or missing, so readers need a fallback for them.
 */
import type { ResponseEnvelope } from '@/common/request/request'
import { type Bare, path, service } from '@/common/request/service'
import { operationAuth, reportCalls } from '@/modules/inspection/shared/calls'
import type {
  ElectricityReport,
  EmploymentReport,
  Figure,
  LocatedPerson,
  Signed,
  UndergroundReport,
  Workface,
} from '@/modules/inspection/shared/reportRecords'
import type { ReportCode } from '@/modules/inspection/shared/reports'
import { hosts } from './module'

const reports = service(hosts.specialReport)
const stored = reportCalls(reports)

/** One report that is asked of the mine, or that it wrote by itself. */
export interface PushItem {
  pushId: string
  reportDate: string
  /**
   * `reportStatus` takes both forms: 2 and "2" give the same text.
   */
  status: string | number
  createUser?: string | null
  createTime?: string | null
  confirmName?: string | null
  confirmTime?: string | null
}

/**
 * `pushItmeCode` is spelled as the service spells it, here and in the queries below. Correcting it
 * on one side would break the match.
 */
export interface KindCount {
  pushItmeCode: string
  pushItmeName: string
  typeCount: string | number
}

/** The heading faces (掘进) and the coal faces (回采) of a day, before its report. */
export interface DayWorkfaces {
  csDesignList?: Workface[] | null
  csWorkFaceList?: Workface[] | null
}

/**
 * One shift with its count and the persons behind it. Its field names differ from those of
 * `ShiftReport`, so a shift has to be translated before it goes into an `UndergroundReport`.
 */
export interface LocatedShift {
  psClassCode?: string
  psClassName?: string
  personNum?: Figure
  psTHistoryResultList?: LocatedPerson[] | null
}

/** "minetube" are detonators (雷管), "firepowder" is powder (火药). */
export interface Material {
  fireDeviceCode?: string
  fireDeviceName?: string
  fireDeviceUnit?: string
}
/**
 * The variants share the material's code, name and unit, and differ in which amount they add.
 */
export type MaterialItem = Material & { fireDeviceNum?: Figure }
export type MaterialStock = Material & { dayStock?: Figure; fireDeviceLocation?: string | null }
/** `buyFlag` "1" says that some was bought. */
export type MaterialPurchase = Material & { buyFlag?: Figure; buyNum?: Figure }

/** What was taken out to a work face, or came back from it. */
export interface FaceMaterials {
  /**
   * One type serves both directions. What was taken out lies in the "Take" list with `takeName`,
   * what came back in the "Return" list with `returnName`.
   */
  workfaceId?: string
  workfaceName?: string
  takeName?: string | null
  returnName?: string | null
  reportDate?: string
  specReportFireDeviceTakeItemVOList?: MaterialItem[] | null
  specReportFireDeviceReturnItemVOList?: MaterialItem[] | null
}

export interface MaterialAudit {
  auditDate?: string | null
  auditOrgName?: string | null
  /** The audited month. */
  fireAuditDate?: string | null
  devices?: (Material & { auditNum?: Figure })[] | null
}

/**
 * A whole day in one answer: materials taken and returned by face, purchases, stock and audit.
 */
export interface BlastingReport {
  reportDate?: string
  status?: string | number | null
  specReportFireDeviceTakeVOList?: FaceMaterials[] | null
  specReportFireDeviceReturnVOList?: FaceMaterials[] | null
  buyInfos?: MaterialPurchase[] | null
  /**
   * The stock of the day and of the day before, each as its own list. The pair itself may be null,
   * and so may either list.
   */
  fireDeviceStockVo?: { currentDayStock?: MaterialStock[] | null; lastDayStock?: MaterialStock[] | null } | null
  fireDeviceAuditVo?: MaterialAudit | null
}

export interface MaterialUsage {
  index?: number
  workfaceId?: string
  workfaceName?: string
  num?: Figure
  place?: string | null
}

/**
 * One material in one operation, with its amount split up by place of use in `usageList`.
 */
export interface MaterialEntry {
  index?: number
  deviceName?: string
  dictCode?: string
  /** A name, whatever the field is called. */
  takerId?: string | null
  operation?: string
  deviceNum?: Figure
  usageList?: MaterialUsage[] | null
}

/**
 * Combines in one block the stock, audit and purchase figures that `BlastingReport` keeps in
 * separate parts.
 */
export interface MaterialBlock {
  fireDeviceType?: string
  capacity?: Figure
  auditNum?: Figure
  purchaseFlag?: Figure
  purchaseNum?: Figure
}

/** What the service has of one push item: the same materials in another order than that of a day's report. */
export interface BlastingRecord extends Signed {
  reportDate: string
  fireDevsInfo?: MaterialEntry[] | null
  purchaseList?: MaterialBlock[] | null
}

interface WorkfacePage {
  records?: { csWorkFaceCode?: string; csWorkFaceName?: string }[] | null
}
/**
 * The query may be undefined, but it must still be passed as an argument.
 */
type WorkfaceQuery = { csOrgCode: string; current: number; size: number } | undefined

/**
 * Methods that end in "Detail" and take an id read one stored report. `specReportReturnDetail` is
 * the one for digging, despite its name.
 */
export const specialReportApi = {
  getPushItemCountByType: () => reports.get<KindCount[]>(path`/vx-slen-c/slenSpecialPushItem/getPushItemCountByType`),
  getPushItemListPage: (query: { type: ReportCode; current: number; size: number }) =>
    reports.get<{ records?: PushItem[] | null; total?: number }>(
      path`/vx-slen-c/slenSpecialPushItem/pushItemListPage`,
      query,
    ),
  getroleoperationauth: () => operationAuth(reports, 'special_report'),
  /** Whether that day or month is reported already. */
  getReportExistJudge: (reportDate: string, pushItmeCode: ReportCode) =>
    reports.get<boolean>(path`/vx-slen-c/slenSpecialPushItem/reportExistJudge`, { reportDate, pushItmeCode }),
  // The id travels in the query; the body stays undefined.
  putWithdraw: (id: string) => reports.put(path`/vx-slen-c/slenSpecialPushItem/withdraw`, undefined, { query: { id } }),

  getWorkfacesInfo: (time?: string) =>
    reports.get<DayWorkfaces>(path`/vx-slen-c/specReportDigWorkfaceInfo/getWorkfacesInfo`, { time }),
  specReportReturnDetail: stored.digging,
  specReportDigAdd: (report: object) => reports.post(path`/vx-slen-c/specReportDigWorkface`, report),

  specReportElecConsumeDetail: stored.electricity,
  specReportElecConsumeAdd: (report: ElectricityReport) =>
    reports.post(path`/vx-slen-c/specReportElecConsume/add`, report),
  specReportEmployDetail: stored.employment,
  specReportEmployAdd: (report: EmploymentReport) => reports.post(path`/vx-slen-c/specReportEmploy/add`, report),
  // Asks by date, not by the id of a report, and under another path prefix than the reports,
  // though at the same host.
  getPersonDetail: (date: string) =>
    reports.get<LocatedShift[]>(path`/stoneowl-app/psTInfoClass/getClassInfoDetail`, { date }),
  specReportUndermineOperatorDetail: stored.underground,
  specReportUndermineOperatorAdd: (report: UndergroundReport) =>
    reports.post(path`/vx-slen-c/specReportUndermineOperator/add`, report),

  // Takes a day and may answer null, whereas `specReportFireDeviceDetail` takes an id and answers
  // in the shape of `BlastingRecord`.
  getAllInfo: (day: string) =>
    reports.get<BlastingReport | null>(path`/vx-slen-c/specReportFireDevice/getAllInfo/${day}`),
  specReportFireDeviceAdd: (report: object) => reports.post(path`/vx-slen-c/specReportFireDevice/add`, report),
  specReportFireDeviceDetail: (id: string) =>
    reports.get<BlastingRecord | null>(path`/vx-slen-c/specReportFireDevice/${id}`),
  // The audit may come bare, inside an envelope, or as null. The caller has to tell these apart
  // before reading `devices`.
  getAuditCount: (day: string) =>
    reports.get<Bare<ResponseEnvelope<MaterialAudit | null> | MaterialAudit | null>>(
      path`/vx-slen-c/specReportFireDeviceAudit/${day}`,
    ),
  // The code is fixed at 2, the kind 火工品领销 in `reportKinds`, so this commits no other kind of
  // report.
  commitAll: (reportDate: string) =>
    reports.put(path`/vx-slen-c/slenSpecialPushItem/commit`, undefined, { query: { reportDate, pushItmeCode: 2 } }),
  // Takes a list of faces. `fireReturnSave` accepts the same type, so TypeScript won't notice if
  // the two are mixed up.
  fireDeviceSave: (taken: FaceMaterials[]) => reports.post(path`/vx-slen-c/specReportFireDeviceTake/save`, taken),
  fireReturnSave: (returned: FaceMaterials[]) =>
    reports.post(path`/vx-slen-c/specReportFireDeviceReturn/save`, returned),
  // Both work face requests answer with the same kind of page, in which `records` may be null.
  getCoalReturnWorkFacePage: (query: WorkfaceQuery) =>
    reports.get<WorkfacePage>(path`/enterprisee-services/coalReturnWorkFace/coalReturnWorkFacePage`, query),
  getCoalDriveWorkFacePage: (query: WorkfaceQuery) =>
    reports.get<WorkfacePage>(path`/enterprisee-services/coalDriveWorkFace/coalDriveWorkFacePage`, query),
}
