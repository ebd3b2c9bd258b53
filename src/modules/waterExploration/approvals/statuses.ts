const [blue, amber, green, red, grey] = ['accent-strong', 'warn', 'good', 'danger', 'ink-soft'].map(
  (name) => `var(--${name})`,
) as [string, string, string, string, string]

export type Statuses = Record<string, { text: string; colour: string }>

/** How far an exploration, one of its holes or a document has come. */
export const approvalStatuses = {
  NoApproved: { text: '未开始审批', colour: blue },
  Approving: { text: '审批中', colour: amber },
  Approved: { text: '已审批', colour: green },
  Refused: { text: '拒绝', colour: red },
  Uploaded: { text: '已上报', colour: green },
  NoUploaded: { text: '未上报', colour: amber },
  Revoke: { text: '撤回', colour: amber },
  AlterDesign: { text: '设计变更', colour: amber },
  NoAcceptance: { text: '未验收', colour: amber },
  Acceptance: { text: '已验收', colour: green },
}

const { NoApproved, Approving, Approved, Refused, Uploaded, NoUploaded, Revoke } = approvalStatuses
const changing = { text: '变更中', colour: amber }

/** In lists of plans, designs and reports. A status that is missing here is not shown. */
export const listStatuses: Statuses = {
  NoApproved,
  Approving,
  Approved,
  Refused,
  Uploaded,
  Revoke: { ...Revoke, colour: grey },
}
export const designListStatuses: Statuses = { ...listStatuses, AlterDesign: changing }
export const designChangeStatuses: Statuses = { ...designListStatuses, Revoke }

/** In the ledger, what was not reported yet stands out. */
export const ledgerStatuses: Statuses = {
  NoUploaded: { ...NoUploaded, colour: red },
  Uploaded: { ...Uploaded, colour: 'inherit' },
}

export const accountStamps: Statuses = { Uploaded, NoUploaded }
export const recordStamps: Statuses = { Approving, Approved, Refused, Revoke }
export const designStamps: Statuses = { ...recordStamps, AlterDesign: changing }
export const designChangeStamps: Statuses = { ...designStamps, NoApproved, Uploaded }

/** What one approver has said. */
export const flowStatuses: Statuses = {
  Approved,
  Approving: { text: '待审批', colour: blue },
  Refused,
  Revoke: { ...Revoke, colour: red },
  NoApproved: { ...NoApproved, colour: 'inherit' },
}
export const designChangeFlowStatuses: Statuses = { ...flowStatuses, Revoke: { text: '已撤回', colour: red } }
export const designFlowStatuses: Statuses = {
  ...designChangeFlowStatuses,
  AlterDesign: { ...changing, colour: 'inherit' },
}

/** The status of a record that waits for the user, in a list. */
export const waitingStatus = (status: unknown) =>
  statusIn({ Approved, Refused }, status) ?? { text: '待审批', colour: blue }

export const statusIn = (statuses: Statuses, status: unknown) => statuses[String(status)]
