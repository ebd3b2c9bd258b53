/*
 * Sorts the dangers of an order into labelled, coloured buckets for a review. A bucket without
 * dangers is still returned, with an empty list.
 */
import type { WritDanger } from '@/components/inspection/records'
import type { Opinion } from '../recordApi'

export interface Bucket {
  text: string
  colour: string
  dangers: WritDanger[]
}

const DONE = 'var(--good)'
const OPEN = 'var(--danger)'

export const ACCEPTED = '已验收通过'
export const NOT_RECTIFIED = '待整改'

/** How far the dangers of an order have come. A stored opinion knows only those that were decided. */
export function bucketsOf(opinion: Opinion, isNew: boolean): Bucket[] {
  // Both pairs must keep the order passed, then refused, since the buckets below pick them by
  // position.
  const decided = isNew
    ? [opinion.endAccidentList, opinion.refuseAccidentList]
    : [opinion.passRecord, opinion.refuseRecord]
  const buckets = [
    { text: ACCEPTED, colour: DONE, dangers: decided[0] ?? [] },
    { text: '验收不通过', colour: OPEN, dangers: decided[1] ?? [] },
  ]
  // A stored opinion ends here with two buckets; a new one goes on to four.
  if (!isNew) return buckets
  return [
    ...buckets,
    { text: '待验收', colour: OPEN, dangers: opinion.acceptAccidentList ?? [] },
    { text: NOT_RECTIFIED, colour: OPEN, dangers: opinion.pendingAccidentList ?? [] },
  ]
}
