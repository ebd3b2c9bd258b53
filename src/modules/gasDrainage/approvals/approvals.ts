import type { GasAnswer } from '../answers'
import {
  type AcceptanceRecord,
  type ApprovalDecisionBody,
  type Decidable,
  gasApi,
  type MeasureChange,
  type TaskPlan,
  type TunnelDesign,
} from '../api'

export type Choice = 'agree' | 'refuse'

/** How one kind of record is shown to an approver and decided on. */
export interface Approval<Content extends object> {
  title: string
  load: (id: string) => GasAnswer<Content>
  /** Whether the user has decided already, where the record itself doesn't tell. */
  hasDecided?: (id: string, phone: string) => GasAnswer<boolean | string>
  send: Record<Choice, (body: ApprovalDecisionBody) => GasAnswer<unknown>>
  /** Follows the record's id in a decision. */
  suffix?: string
  /** An answer without a record means that nothing is left to decide; else it is an error. */
  isOverWithoutRecord: boolean
  /** A user with an approval password refuses with both that and an opinion. Without this, one is enough. */
  refusalNeedsAll?: boolean
  /** How long the success is shown, in milliseconds. */
  told: number
}

const usual = { isOverWithoutRecord: true, told: 1500 }

export const planApprovals = {
  plan: {
    ...usual,
    title: '作业计划审批',
    load: gasApi.getTaskPlanDetail,
    send: { agree: gasApi.getTaskPlanApproved, refuse: gasApi.getTaskPlanRefuse },
    isOverWithoutRecord: false,
  },
  planChange: {
    ...usual,
    title: '作业计划变更审批',
    load: gasApi.getTaskPlanAlertDetails,
    send: { agree: gasApi.getTaskPlanAlertApproved, refuse: gasApi.getTaskPlanAlertRefuse },
    isOverWithoutRecord: false,
  },
} satisfies Record<string, Approval<TaskPlan>>

export const designApprovals = {
  design: {
    ...usual,
    title: '钻孔设计审批',
    load: gasApi.getDrillHoleDetails,
    send: { agree: gasApi.getTunnelDesignApproved, refuse: gasApi.getTunnelDesignRefuse },
    told: 2000,
  },
  designChange: {
    ...usual,
    title: '钻孔设计变更审批',
    load: gasApi.getDesignAltering,
    send: { agree: gasApi.getdesignalteringapprove, refuse: gasApi.getDesignAlteringRefuse },
  },
  measure: {
    ...usual,
    title: '施工措施审批',
    load: gasApi.getConstructionDetail,
    send: { agree: gasApi.getTunnelConstructionApproved, refuse: gasApi.getTunnelConstructionRefuse },
    suffix: 'SGCS',
  },
  measureChange: {
    ...usual,
    title: '施工措施变更审批',
    load: gasApi.URL_MEASURE_ALERT_DETIALS,
    send: { agree: gasApi.URL_MEASURE_APPROVAL_ALERT_PASS, refuse: gasApi.URL_MEASURE_APPROVAL_ALERT_REFUSE },
  },
} satisfies Record<string, Approval<TunnelDesign & MeasureChange>>

export const acceptanceApproval: Approval<AcceptanceRecord & Decidable> = {
  ...usual,
  title: '钻孔验收审批',
  load: gasApi.getHoleCheckDetail,
  hasDecided: gasApi.getApprovingCheckApproved,
  send: { agree: gasApi.postDrillingAcceptanceApproved, refuse: gasApi.postDrillingAcceptanceRefuse },
  refusalNeedsAll: true,
}
