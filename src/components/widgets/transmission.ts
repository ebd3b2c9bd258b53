/** Whether a mine's system sends, as a figure; what nobody has told is neither. */
export function transmissionOf(state: string | number | null | undefined) {
  if (String(state) === '0') return { value: '正常', colour: 'var(--good)' }
  return String(state) === '1' ? { value: '异常', colour: 'var(--danger)' } : {}
}
