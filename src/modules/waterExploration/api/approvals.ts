import { path } from '@/common/request/service'
import { type Figure, get, type Id, put, type Text } from './calls'

/** Somebody who takes part in the approval of a record, and what he has decided so far. */
export interface ApprovalFlowEntry {
  userId?: Figure
  userName?: Text
  /** The step at which he is asked; 0 for whoever began the approval. */
  approvalOrder?: Figure
  /** 0 for whoever began it, in the approvals of holes and of changes to a design. */
  displayOrder?: Figure
  approvedStatus?: Text
  approvedTime?: Text
  approvalReason?: Text
}
/** Level after level, each of one or several people. */
export type ApprovalFlow = ApprovalFlowEntry[][]

export interface Decision {
  id: Id
  reason: string
  password?: string
}

export const approvalCalls = {
  /** Who may decide now. */
  getApprovingApproving: (id: Id) => get<ApprovalFlowEntry[]>(path`/cpds-approving/api/approving/approving/${id}`),
  getCheckplanApprovingById: (id: Id) => get<ApprovalFlow>(path`/cpds-approving/api/approving/${id}`),
  putApprovingApproved: (decision: Decision) => put(path`/cpds-approving/api/approving/approved`, decision),
  putApprovingRefused: (decision: Decision) => put(path`/cpds-approving/api/approving/refused`, decision),
  /** Whether somebody has to type his approval password. */
  getUserConfigPass: (userId: Id) => get<boolean>(path`/cpds-approving/api/userConfig/pass/${userId}`),
}
