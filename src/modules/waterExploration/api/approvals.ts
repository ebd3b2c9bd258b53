import { path } from '@/common/request/service'
import { type Figure, get, type Id, put, type Text } from './calls'

/** What somebody has to say to a record, or has said. */
export interface ApprovalFlowEntry {
  userId?: Figure
  userName?: Text
  /** 0 for who began it, in one of the two. */
  approvalOrder?: Figure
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
