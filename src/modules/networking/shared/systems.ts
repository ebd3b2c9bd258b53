import { textOf } from '@/common/utils/textOf'

/** The systems that send a mine's data, in the order of all screens. */
export const systems = [
  { code: 'MKAQJKXT', name: '安全监控', field: 'safe' },
  { code: 'MKJXZYRY', name: '人员定位', field: 'person' },
  { code: 'MKTXJSXT', name: '工业视频', field: 'video' },
] as const

export type SystemCode = (typeof systems)[number]['code']

interface LinkState {
  text: string
  colour: string
}

const states: Record<string, LinkState> = {
  '00': { text: '正常', colour: 'var(--good)' },
  '01': { text: '异常', colour: 'var(--danger)' },
}
export const NOT_CONNECTED = '02'

/** How the state of a system is shown. `missing` is the text for a system that was never connected. */
export function linkState(code: string | number | null | undefined, missing = '未接入'): LinkState {
  const known = textOf(code)
  if (!known) return { text: '--', colour: 'var(--ink-faint)' }
  return states[known.padStart(2, '0')] ?? { text: missing, colour: 'var(--ink-soft)' }
}
