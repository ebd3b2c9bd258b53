import { path } from '@/common/request/service'
import type { ApprovalDecisionBody, ApprovalFlows, Decidable } from './approvals'
import { type Figure, get, type Id, type PageCall, type Paged, post, type Text } from './calls'

/** The part of a plan that can change: its time and its targets. */
export interface TaskPlanChange {
  startTime?: Text
  endTime?: Text
  boreholeNum?: Figure
  advanceDepth?: Figure
}

/** What is to be drilled, drained and measured at a work face within some time. */
export interface TaskPlan extends TaskPlanChange, Decidable {
  workName?: Text
  approveStatus?: Text
  /** In days. */
  constructionTimeLength?: Figure
  drillingDepth?: Figure
  coalWashingQuantity?: Figure
  vacancyRate?: Figure
  extractionCapacity?: Figure
  initialHoleNum?: Figure
  holeMeasureTimes?: Figure
  pumpingTimes?: Figure
  airMeasureTimes?: Figure
  flows?: ApprovalFlows | null
  /** What it was before, change by change. */
  alters?: TaskPlanChange[] | null
}

export interface TaskPlanRow extends TaskPlan {
  id: Id
}

export const targetCalls = {
  getTaskPlanList: (page: PageCall) => get<Paged<TaskPlanRow>>(path`/mkwszc/api/taskPlan`, page),
  getTaskPlanDetail: (id: Id) => get<TaskPlan>(path`/mkwszc/api/taskPlan/${id}`),
  getTaskPlanApproved: (body: ApprovalDecisionBody) => post(path`/mkwszc/api/taskPlan/approved`, body),
  getTaskPlanRefuse: (body: ApprovalDecisionBody) => post(path`/mkwszc/api/taskPlan/refuse`, body),

  getTaskPlanAlertDetails: (id: Id) => get<TaskPlan>(path`/mkwszc/api/taskPlan/altering/${id}`),
  getTaskPlanAlertApproved: (body: ApprovalDecisionBody) => post(path`/mkwszc/api/taskPlan/altering/approved`, body),
  getTaskPlanAlertRefuse: (body: ApprovalDecisionBody) => post(path`/mkwszc/api/taskPlan/altering/refuse`, body),
}
