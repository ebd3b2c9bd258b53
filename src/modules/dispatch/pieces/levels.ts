/** How grave an alarm is. An unknown code counts as the gravest. */
export const levels = [
  { code: '1', text: '严重', colour: '#8f0101', icon: 'warning' },
  { code: '2', text: '一般', colour: 'var(--warn)', icon: 'warning-o' },
  { code: '3', text: '轻微', colour: 'var(--accent-strong)', icon: 'info-o' },
] as const

export const levelOf = (code: string | number | null | undefined) =>
  levels.find((level) => level.code === String(code)) ?? levels[0]
