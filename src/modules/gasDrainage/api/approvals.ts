import { path } from '@/common/request/service'
import { get, type Id, type Text } from './calls'

/** What somebody has to say to a record, or has said. */
export interface ApprovalStep {
  userName?: Text
  approvedStatus?: Text
  approvedTime?: Text
  /** The same for the steps of a measure. */
  time?: Text
}
/** Flow after flow; some answers leave the flows out and list their steps. */
export type ApprovalFlows = (ApprovalStep[] | ApprovalStep | null)[]

export interface ApprovalDecisionBody {
  id: string
  reason: string
  password: string
  status?: 'Refuse'
}

/** What every record tells that can be decided on. */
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
