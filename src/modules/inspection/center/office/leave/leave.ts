import { momentOf } from '@/common/utils/momentOf'

/** The kinds of leave, as they are offered and as a list names them. */
export const leaveKinds = [
  { code: '1', text: '事假申请', name: '事假', icon: 'person' },
  { code: '2', text: '病假申请', name: '病假', icon: 'tubiaojinjijiuyuan' },
  { code: '3', text: '外出申请', name: '外出', icon: 'navigate' },
  { code: '4', text: '内部申请', name: '内部办公', icon: 'file-edit' },
]

interface Status {
  text: string
  colour: string
}

const REFUSED: Status = { text: '已拒绝', colour: 'var(--danger)' }

/** The status of an application as it is shown to its writer. */
const own: Record<string, Status> = {
  0: REFUSED,
  1: { text: '组长审批', colour: 'var(--accent-strong)' },
  2: { text: '队长审批', colour: 'var(--accent-strong)' },
  999: { text: '已同意', colour: 'var(--good)' },
}
export const ownStatus = (status: string | number | null) => own[String(status)]

const WAITING: Status = { text: '待审批', colour: 'var(--warn)' }

/** The status as it is shown to those who decide. A missing one must not look like a granted one. */
const decided: Record<string, Status> = {
  '': { text: '--', colour: 'var(--ink-soft)' },
  0: REFUSED,
  1: WAITING,
  2: WAITING,
  999: { text: '审批通过', colour: 'var(--good)' },
}
export const approvalStatus = (status: string | number | null) =>
  decided[String(status ?? '')] ?? { text: '审批通过', colour: 'var(--ink)' }

const HOUR = 3_600_000

/** An hour that has begun counts as a whole one. Leave that ends before it begins has 0 hours. */
export const hoursBetween = (start: string, end: string) =>
  Math.max(0, Math.ceil((momentOf(end).getTime() - momentOf(start).getTime()) / HOUR))
