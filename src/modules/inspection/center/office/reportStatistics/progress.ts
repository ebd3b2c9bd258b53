import type { Figure } from '@/modules/inspection/shared/reportRecords'
import { REPORT_STATUS, reportKinds } from '@/modules/inspection/shared/reports'

const DONE = 'var(--good)'
const NOT_DONE = 'var(--warn)'
const unknown = { text: '--', colour: 'var(--ink-soft)' }

/** How many kinds of reports have come so far. */
export function progress(deed: '汇报' | '确认', count: Figure | undefined) {
  if ((count ?? '') === '') return unknown
  const all = reportKinds.length
  if (Number(count) === all) return { text: `已${deed}`, colour: DONE }
  return { text: Number(count) ? `已${deed}：${count}/${all}` : `未${deed}`, colour: NOT_DONE }
}

/** Whether one report was sent and confirmed. A refused one counts as not sent. */
export function steps(status: Figure | undefined, isDone: boolean) {
  if ((status ?? '') === '') return [unknown]
  const { submitted, confirmed } = REPORT_STATUS
  const colour = isDone ? DONE : NOT_DONE
  return [
    { text: [submitted, confirmed].includes(Number(status)) ? '已汇报' : '未汇报', colour },
    { text: Number(status) === confirmed ? '已确认' : '未确认', colour },
  ]
}
