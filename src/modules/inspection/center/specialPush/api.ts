import { type Bare, path } from '@/common/request/service'
import type {
  DiggingReport,
  ElectricityReport,
  EmploymentReport,
  Figure,
  Signed,
  UndergroundReport,
} from '@/modules/inspection/shared/reportRecords'
import { type Mine, type PageOf, slenc } from '../api'

/** One report that was asked of a mine, or that it wrote by itself. */
export interface PushItem {
  id: string
  mineName: string
  pushItmeCode: string
  pushItmeName: string
  status: string | number
  createUser?: string | null
  reportDate?: string | null
}

export interface Inquiry {
  reportDate: string
  planMineList: Mine[]
  mineCode: string
  mineName: string
  specialPushItems: { pushItmeCode: string; pushItmeName: string }[]
}

/** What a report says of one kind of blasting material. */
export interface MaterialPart {
  fireDevsInfo?: { takerId?: string; deviceNum?: Figure; operation?: string; workfaceName?: string }[] | null
  purchase?: { capacity?: Figure; auditNum?: Figure; purchaseNum?: Figure } | null
}

export interface BlastingReport extends Signed {
  reportDate?: string
  fire?: MaterialPart | null
  tube?: MaterialPart | null
  fireBaseLocation?: string | null
}

export interface MaterialUse {
  workfaceName?: string
  num?: Figure
  place?: string
}

export const slencSpecialPushApi = {
  loadIndexList: (query: { current: number; size: number; type: number }) =>
    slenc.get<PageOf<PushItem>>(path`/vx-slen-c/slenSpecialPushItem/pushApprovalPage`, query),
  add: (inquiry: Inquiry) => slenc.post(path`/vx-slen-c/slenSpecialPush`, inquiry),
  approveAll: (verdict: { ids: string[]; status: number }) =>
    slenc.put(path`/vx-slen-c/slenSpecialPushItem/agree`, verdict),
  getDiggingDetail: (id: string) => slenc.get<Bare<DiggingReport>>(path`/vx-slen-c/specReportDig/getByPid/${id}`),
  getFirerDetail: (id: string) => slenc.get<BlastingReport>(path`/vx-slen-c/specReportFireDevice/supervise/${id}`),
  getWorkerDetail: (id: string) => slenc.get<EmploymentReport>(path`/vx-slen-c/specReportEmploy/${id}`),
  getElectricityDetail: (id: string) => slenc.get<ElectricityReport>(path`/vx-slen-c/specReportElecConsume/${id}`),
  getPersonDetail: (id: string) => slenc.get<UndergroundReport>(path`/vx-slen-c/specReportUndermineOperator/${id}`),
  getFirerInfo: (id: string) =>
    slenc.get<MaterialUse[] | null>(path`/vx-slen-c/specReportFireDeviceUsage/getByPid/${id}`),
}
