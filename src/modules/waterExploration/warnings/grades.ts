/** With the ranks as the service spells them. */
const grades = [
  { rank: 'one', text: '一级', colour: 'var(--danger)' },
  { rank: 'two', text: '二级', colour: 'var(--warn)' },
  { rank: 'three', text: '三级', colour: 'var(--accent-strong)' },
  { rank: 'fore', text: '四级', colour: 'var(--ink-soft)' },
] as const

/** An unknown grade counts as the gravest. */
export const gradeOf = (rank: unknown) => grades.find((grade) => grade.rank === rank) ?? grades[0]
