/*
 * Covers the two documents that follow a drilled exploration. A pending row names the exploration
 * and, in moduleName, which document waits; the document is then read by the id of the
 * exploration, and its approvals by a data id. Approving and refusing exist once per document, all
 * four with the same Decision.
 */
import { path } from '@/common/request/service'
import type { ApprovalFlow, Decision } from './approvals'
import { type Figure, get, type Id, type PageCall, type Paged, put, type Text } from './calls'
import type { HoleDesignRow } from './designs'

/** An exploration of which a document waits for the user. */
export interface AnalysisPendingItem {
  /** The id of the exploration. */
  id: Id
  workName?: Text
  surveyWaterMileage?: Figure
  workOrgName?: Text
  surveyWaterDate?: Text
  /**
   * Decides which pair of calls applies. The paths write these names in lower case,
   * "transferdetection" and "allowablenotice", so the value can't be put into a path unchanged.
   */
  moduleName?: 'transferDetection' | 'allowableNotice' | null
  moduleId?: Figure
}

/** What hands a drilled exploration over to the tunnelling. */
export interface TransferDetection {
  id?: Id
  status?: Text
  workName?: Text
  number?: Figure
  prospectingDateStart?: Text
  prospectingClassStart?: Text
  prospectingDateEnd?: Text
  prospectingClassEnd?: Text
  acceptanceDate?: Text
  safeName?: Text
  geodesySectionChiefName?: Text
  tfsMonitorName?: Text
  cjMonitorName?: Text
  checkName?: Text
  chiefEngineerName?: Text
  drivingDistance?: Figure
  problems?: Text
  leadershipInstructions?: Text
  addTransferListDto?: HoleDesignRow[] | null
}

/** What releases the tunnelling. */
export interface AllowableNotice {
  id?: Id
  status?: Text
  stopWorkName?: Text
  number?: Figure
  startSurveyDate?: Text
  startSurveyClassNum?: Text
  workOrgName?: Text
  holeNum?: Figure
  allowableSurvey?: Figure
}

export const analysisCalls = {
  getManageAPPGetAnalysisPending: (asked: PageCall & Record<'startTime' | 'endTime' | 'workName', string>) =>
    get<Paged<AnalysisPendingItem>>(path`/zizavizuv/api/manageAPP/getAnalysisPending`, asked),
  // Looks the document up by its exploration. The id inside the answer is the document's own, not
  // the one passed in.
  getTransferdetectionDrainId: (accountId: Id) =>
    get<TransferDetection>(path`/zizavizuv/api/transferdetection/drainId/${accountId}`),
  getAllowablenoticeDataId: (accountId: Id) =>
    get<AllowableNotice>(path`/zizavizuv/api/allowablenotice/drainId/${accountId}`),
  getWorkflowGetByDataId: (dataId: Id) => get<ApprovalFlow>(path`/zizavizuv/api/workflow/getByDataId`, { dataId }),
  // Decision doesn't tell the two documents apart. The id of an allowable notice passed here would
  // compile just as well, so the caller has to choose by moduleName.
  putTransferdetectionApproved: (decision: Decision) => put(path`/zizavizuv/api/transferdetection/approved`, decision),
  putTransferdetectionRefused: (decision: Decision) => put(path`/zizavizuv/api/transferdetection/refused`, decision),
  putAllowablenoticeApproved: (decision: Decision) => put(path`/zizavizuv/api/allowablenotice/approved`, decision),
  putAllowablenoticeRefused: (decision: Decision) => put(path`/zizavizuv/api/allowablenotice/refused`, decision),
}
