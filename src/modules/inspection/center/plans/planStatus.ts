/** How a list shows a plan's status. For an approver a plan in approval has the colour of a task. */
export const planStatus = (status: number, ofApprover = false) => {
  const code = String(status)
  if (code === '999') return { text: '审批通过', colour: 'var(--good)' }
  if (code === '0') return { text: '暂存', colour: 'var(--warn)' }
  if (ofApprover) return { text: '审批中', colour: 'var(--warn)' }
  return ['1', '2', '3'].includes(code) ? { text: '审批中', colour: 'var(--accent-strong)' } : undefined
}
