const [blue, amber, green, red] = ['#2c77ed', '#f9b920', '#28cb7d', '#f7523b']

/** How far an exploration or one of its holes has come; some lists have a word of their own for one of these. */
export const approvalStatuses: Record<string, { text: string; colour: string }> = {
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

export const approvalStatus = (status: unknown, statuses = approvalStatuses) => statuses[String(status)]
