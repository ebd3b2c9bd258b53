/*
 * Handles the plans for exploring ahead of a face: finding them, reading one with its briefing log
 * and files, and deciding on it. The list takes a page and a filter, whereas plans in approval
 * come all at once. Notices are fetched here too, as ready HTML and not as a record.
 */
import { path } from '@/common/request/service'
import type { Decision } from './approvals'
import { type ExplorationFile, type Figure, get, type Id, type PageCall, type Paged, put, type Text } from './calls'
import type { HoleDesignRow } from './designs'

export interface CheckPlan {
  id: Id
  workName?: Text
  status?: Text
  /** Whether it is the first of its face. */
  first?: Figure | boolean
  checkPosition?: Figure
  workOrgName?: Text
  /** A date and a time. */
  predictionDate?: Text
  approvalName?: Text
  planUsers?: { workUserName?: Text; personType?: Figure }[] | null
  classNoName?: Text
  drillingItem?: Text
  drillingAnomaly?: Figure
  encryptedDrilling?: Figure
  details?: HoleDesignRow[] | null
  files?: ExplorationFile[] | null
  organizationFiles?: ExplorationFile[] | null
  technicalFile?: ExplorationFile[] | null
}

export interface PlanBriefingLog {
  agreementName?: Text
  agreementTime?: Text
  receiveName?: Text
  receiveTime?: Text
}

/**
 * Any of the four lists may be missing or null. A plan itself has three of them too; reports is
 * found in this set alone.
 */
export type PlanFileSet = Partial<
  Record<'files' | 'organizationFiles' | 'technicalFile' | 'reports', ExplorationFile[] | null>
>

export interface PlanFilter {
  /** The key of the face, the same as `tunnelId`. */
  workName?: string
  tunnelId?: string
  status?: string
  startDate?: string
  endDate?: string
}

export const planCalls = {
  // Fields left out are sent as empty texts. workName and tunnelId stand for the same key, but
  // neither is filled from the other: { tunnelId: '12' } goes out with an empty workName, so a
  // caller who needs both has to set both.
  getCheckplanList: (
    { currentPage, pageSize }: PageCall,
    { workName = '', status = '', startDate = '', endDate = '', tunnelId = '' }: PlanFilter = {},
  ) =>
    get<Paged<CheckPlan>>(path`/zizavizuv/api/checkplan`, {
      currentPage,
      pageSize,
      workName,
      status,
      startDate,
      endDate,
      tunnelId,
    }),
  // Takes no page and brings a plain list; read it with rowsOf, not pageOf.
  getCheckplanApproving: () => get<CheckPlan[]>(path`/zizavizuv/api/checkplan/approving`),
  getCheckplanDetail: (id: Id) => get<CheckPlan>(path`/zizavizuv/api/checkplan/${id}`),
  getCheckplanGetAgreeLog: (id: Id) => get<PlanBriefingLog>(path`/zizavizuv/api/checkplan/getAgreeLog/${id}`),
  getCheckplanGetfiles: (id: Id) => get<PlanFileSet>(path`/zizavizuv/api/checkplan/getfiles/${id}`),
  // The plan is named by the id in the body, not in the path, and the same holds for a refusal.
  putCheckplanApproved: (decision: Decision) => put(path`/zizavizuv/api/checkplan/approved`, decision),
  putCheckplanRefused: (decision: Decision) => put(path`/zizavizuv/api/checkplan/refused`, decision),

  /** A notice as HTML, made of the data of one record. `url` is the address of the service itself. */
  getFormTemplateGetContent: (url: string, formCode: number, dataId: string) =>
    get<string>(path`/zizavizuv/api/formTemplate/getContent`, { url, formCode, dataId }),
}
