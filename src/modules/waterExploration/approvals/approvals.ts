import { rowsOf, type TanshuiAnswer } from '../answers'
import { type ApprovalFlowEntry, type Decision, type Id, tanshuiApi } from '../api'

export type Choice = 'agree' | 'refuse'

/** How one kind of record is agreed to or refused. */
export interface Approval {
  /** Names the drafts of its opinions. */
  kind: string
  /** What its two buttons say. */
  texts: Record<Choice, string>
  /** The user may decide if an entry of his own has one of these statuses. */
  openEntries: string[]
  /** He may decide only while the record has one of these statuses. Without this, its status doesn't matter. */
  openRecords?: string[]
  /** Some users have a password for it. */
  asksPassword: boolean
  needsOpinion: Choice[]
  needsShortOpinion: Choice[]
  /** Its sheet offers both decisions, whichever opened it. */
  offersBoth?: boolean
  /** Whoever has decided is not asked again before he opens the record anew. */
  onlyOnce?: boolean
  entries: (id: Id) => Promise<ApprovalFlowEntry[]>
  send: Record<Choice, (decision: Decision) => TanshuiAnswer<unknown>>
}

/** The steps at which a record waits for the user; after one of them the next may be his as well. */
export const stepsOf = async (userId: string, { entries, openEntries }: Approval, id: Id) =>
  (await entries(id))
    .filter((entry) => String(entry.userId) === userId && openEntries.includes(String(entry.approvedStatus)))
    .map(({ approvalOrder }) => String(approvalOrder ?? ''))

const usual = {
  texts: { agree: '通过', refuse: '不通过' },
  openEntries: ['Approving'],
  openRecords: ['Approving'],
  asksPassword: true,
  needsOpinion: ['refuse'],
  needsShortOpinion: ['agree', 'refuse'],
  entries: (id) => rowsOf(tanshuiApi.getApprovingApproving(id)),
} satisfies Partial<Approval>

export const planApproval: Approval = {
  ...usual,
  kind: '探水计划审批',
  send: { agree: tanshuiApi.putCheckplanApproved, refuse: tanshuiApi.putCheckplanRefused },
}

export const designApproval: Approval = {
  ...usual,
  kind: '探水设计审批',
  openEntries: ['Approving', 'AlterDesign'],
  openRecords: ['Approving', 'AlterDesign'],
  onlyOnce: true,
  send: { agree: tanshuiApi.putTunneldesignApproved, refuse: tanshuiApi.putTunneldesignRefused },
}

export const designChangeApproval: Approval = {
  ...usual,
  kind: '探水设计变更审批',
  openRecords: undefined,
  asksPassword: false,
  needsShortOpinion: [],
  offersBoth: true,
  send: { agree: tanshuiApi.putApprovingApproved, refuse: tanshuiApi.putApprovingRefused },
}

export const acceptanceApproval: Approval = {
  ...usual,
  kind: '探水验收审批',
  texts: { agree: '同意', refuse: '拒绝' },
  send: { agree: tanshuiApi.putAcceptanceapproveApproved, refuse: tanshuiApi.putAcceptanceapproveRefused },
}

/** For the two documents about an analysis, where only the flow tells who is asked. */
const ofAnalysis = {
  ...usual,
  texts: { agree: '同意', refuse: '拒绝' },
  needsShortOpinion: ['refuse'],
  entries: async (id) => (await rowsOf(tanshuiApi.getWorkflowGetByDataId(id))).flatMap((level) => level ?? []),
} satisfies Partial<Approval>

export const transferApproval: Approval = {
  ...ofAnalysis,
  kind: '安全确认移交审批',
  send: { agree: tanshuiApi.putTransferdetectionApproved, refuse: tanshuiApi.putTransferdetectionRefused },
}

export const noticeApproval: Approval = {
  ...ofAnalysis,
  kind: '允许掘进审批',
  send: { agree: tanshuiApi.putAllowablenoticeApproved, refuse: tanshuiApi.putAllowablenoticeRefused },
}

export const tunnellingApproval: Approval = {
  ...usual,
  kind: '掘进汇报审批',
  texts: { agree: '同意', refuse: '拒绝' },
  needsOpinion: ['agree', 'refuse'],
  send: { agree: tanshuiApi.putExcavationReportApproved, refuse: tanshuiApi.putExcavationReportRefused },
}
