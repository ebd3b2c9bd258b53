/*
 * Reads the reports of how far faces were driven and sends the decision on them. The same record
 * type serves the page, the pending list and the single report, so a reader of one can show the
 * others.
 */
import { path } from '@/common/request/service'
import type { Decision } from './approvals'
import { type Figure, get, type Id, type PageCall, type Paged, put, type Text } from './calls'

/** How far a face was driven in one shift. */
export interface ExcavationReport {
  id: Id
  workName?: Text
  status?: Text
  workDate?: Text
  workClassNumValue?: Text
  /** Driven in the shift. */
  dutyFootage?: Figure
  /** Driven on the day. */
  accumulativeTotal?: Figure
  /** Driven at the face in all. */
  accumulatedFootage?: Figure
  reportUserName?: Text
  reportTime?: Text
}

export const tunnellingCalls = {
  // Unlike the list of plans, this has no defaults: dates and face must all be passed, if need be
  // as empty texts.
  getExcavationReport: (
    { currentPage, pageSize }: PageCall,
    { startDate, endDate, tunnelId }: Record<'startDate' | 'endDate' | 'tunnelId', string>,
  ) =>
    get<Paged<ExcavationReport>>(path`/zizavizuv/api/excavationReport`, {
      startDate,
      endDate,
      currentPage,
      pageSize,
      tunnelId,
    }),
  // Answers with a bare list, so there is no total to read; rowsOf turns a missing list into [].
  getManageAPPGetExcavationPending: () => get<ExcavationReport[]>(path`/zizavizuv/api/manageAPP/getExcavationPending`),
  getExcavationReportById: (id: Id) => get<ExcavationReport>(path`/zizavizuv/api/excavationReport/${id}`),
  putExcavationReportApproved: (decision: Decision) => put(path`/zizavizuv/api/excavationReport/approved`, decision),
  putExcavationReportRefused: (decision: Decision) => put(path`/zizavizuv/api/excavationReport/refused`, decision),
}
