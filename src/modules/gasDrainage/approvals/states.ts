const [grey, blue, amber, green, red] = ['ink-soft', 'accent-strong', 'warn', 'good', 'danger'].map(
  (name) => `var(--${name})`,
)

/** How far a plan or one step of an approval has come. */
export const approveStatusMap: Record<string, { text: string; icon: string; colour?: string }> = {
  NoApproved: { text: '待审批', icon: 'circle', colour: grey },
  Approving: { text: '审批中', icon: 'clock', colour: blue },
  Approved: { text: '已审批', icon: 'checked', colour: green },
  Revoke: { text: '已撤回', icon: 'revoke', colour: amber },
  Refuse: { text: '已拒绝', icon: 'clear', colour: red },
  AlterDesign: { text: '变更中', icon: 'edit', colour: amber },
}
