/**
 * Gives a record's status its label and colour, or undefined for other numbers.
 */
const statuses: Record<number, { text: string; colour: string }> = {
  0: { text: '暂存', colour: 'var(--warn)' },
  1: { text: '已提交', colour: 'var(--accent-strong)' },
  999: { text: '已确认', colour: 'var(--accent-strong)' },
}

export const recordStatus = (status: number) => statuses[status]
