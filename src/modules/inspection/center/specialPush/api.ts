/*
 * Holds the centre's calls for reports asked of mines: listing them, asking for new ones, judging
 * several at once and reading their details. Four kinds of detail use calls shared with other
 * code, bound here to `slenc`; blasting reports have their own type and path, and the uses of
 * material are read by a separate call.
 */
import { path } from '@/common/request/service'
import { reportCalls } from '@/modules/inspection/shared/calls'
import type { Figure, Signed } from '@/modules/inspection/shared/reportRecords'
import { type Mine, type PageOf, slenc } from '../api'

/** One report that was asked of a mine, or that it wrote by itself. */
export interface PushItem {
  id: string
  mineName: string
  pushItmeCode: string
  pushItmeName: string
  /**
   * Can be a number or text, so convert it before a strict comparison.
   */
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

const reports = reportCalls(slenc)

export const slencSpecialPushApi = {
  loadIndexList: (query: { current: number; size: number; type: number }) =>
    slenc.get<PageOf<PushItem>>(path`/vx-slen-c/slenSpecialPushItem/pushApprovalPage`, query),
  add: (inquiry: Inquiry) => slenc.post(path`/vx-slen-c/slenSpecialPush`, inquiry),
  // One status goes to all the ids, so different verdicts need separate calls.
  approveAll: (verdict: { ids: string[]; status: number }) =>
    slenc.put(path`/vx-slen-c/slenSpecialPushItem/agree`, verdict),
  getDiggingDetail: reports.digging,
  getFirerDetail: (id: string) => slenc.get<BlastingReport>(path`/vx-slen-c/specReportFireDevice/supervise/${id}`),
  getWorkerDetail: reports.employment,
  getElectricityDetail: reports.electricity,
  getPersonDetail: reports.underground,
  // The answer can be null instead of an empty list, which callers must allow for.
  getFirerInfo: (id: string) =>
    slenc.get<MaterialUse[] | null>(path`/vx-slen-c/specReportFireDeviceUsage/getByPid/${id}`),
}
