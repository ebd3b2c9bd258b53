import { path } from '@/common/request/service'
import { get, type Id, type Text } from './calls'

/** Somebody who takes part in the approval of a record, and what he has decided so far. */
export interface ApprovalStep {
  userName?: Text
  approvedStatus?: Text
  approvedTime?: Text
  /** Stands for `approvedTime` in the steps of a measure. */
  time?: Text
}
/** A list of flows, each with its steps. Some answers list the steps without a flow around them. */
export type ApprovalFlows = (ApprovalStep[] | ApprovalStep | null)[]

export interface ApprovalDecisionBody {
  id: string
  reason: string
  password: string
  status?: 'Refuse'
}

/** A record that can be decided on. */
export interface Decidable {
  /** Whether the user has decided already. */
  agreed?: boolean | string | null
}

export const approvalCalls = {
  /** Whether the user has to type his approval password. */
  getUserConfigPass: (phone: Id) => get<boolean | string>(path`/cpds-approving/api/userConfig/pass/${phone}`),
  getApprovingCheckApproved: (id: Id, phone: Id) =>
    get<boolean | string>(path`/cpds-approving/api/approving/check-approved/${id}/${phone}`),
}
