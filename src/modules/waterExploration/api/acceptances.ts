/*
 * Finds the acceptances that wait for a decision, reads one of them and sends the verdict. A call
 * here hands back the raw answer without looking for a refusal; passing it through pageOf or
 * contentOf is what turns a refusal into an error.
 */
import { path } from '@/common/request/service'
import type { Decision } from './approvals'
import { type Figure, get, type Id, type PageCall, type Paged, put, type Text } from './calls'
import type { HoleDesignRow } from './designs'

export interface AcceptancePending {
  approveId: Id
  workName?: Text
  surveyWaterMileage?: Figure
  surveyWaterDate?: Text
  holeNumber?: Figure
  userName?: Text
  initiationTime?: Text
}

export interface AcceptanceApprove {
  id?: Id
  workName?: Text
  status?: Text
  /** 1 where the acceptance form exists. */
  addAcceptance?: Figure
  surveyWaterPosition?: Figure
  number?: Figure
  surveyWaterDate?: Text
  checkClassNumValue?: Text
  drillMonitorName?: Text
  tfsMonitorName?: Text
  geologicalSection?: Text
  safeMonitorName?: Text
  drillingSituation?: Text
  drainId?: Figure
  acceptanceChecks?: HoleDesignRow[] | null
}

export const acceptanceCalls = {
  // The object asked becomes the query as it stands, so its field names are the parameter names.
  // All three filters are required by the type; a caller without one still has to pass an empty
  // text.
  getManageAPPGetAcceptancePending: (asked: PageCall & Record<'startTime' | 'endTime' | 'workName', string>) =>
    get<Paged<AcceptancePending>>(path`/zizavizuv/api/manageAPP/getAcceptancePending`, asked),
  getAcceptanceapprove: (id: Id) => get<AcceptanceApprove>(path`/zizavizuv/api/acceptanceapprove/${id}`),
  putAcceptanceapproveApproved: (decision: Decision) => put(path`/zizavizuv/api/acceptanceapprove/approved`, decision),
  putAcceptanceapproveRefused: (decision: Decision) => put(path`/zizavizuv/api/acceptanceapprove/refused`, decision),
}
