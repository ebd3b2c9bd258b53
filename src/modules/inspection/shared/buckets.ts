import type { WritDanger } from './records'

export const ACCEPTED = '已验收通过'
export const REFUSED = '验收不通过'
/** The mine has filed what it did, and the inspectors have not looked yet. */
export const WAITING = '待验收'
export const NOT_RECTIFIED = '待整改'

/** Hidden dangers in the same state. */
export interface Bucket {
  text: string
  dangers: WritDanger[]
}

/** The hidden dangers of a writ, as the services sort them. */
export interface SortedDangers {
  endAccidentList?: WritDanger[]
  refuseAccidentList?: WritDanger[]
  acceptAccidentList?: WritDanger[]
  pendingAccidentList?: WritDanger[]
}

/** The order for inspectors: what they refused comes before what still waits for them. */
export const INSPECTORS_ORDER = [ACCEPTED, REFUSED, WAITING, NOT_RECTIFIED]
export const MINES_ORDER = [ACCEPTED, WAITING, REFUSED, NOT_RECTIFIED]

export function progressOf(writ: SortedDangers, order: string[]): Bucket[] {
  const lists: Record<string, WritDanger[] | undefined> = {
    [ACCEPTED]: writ.endAccidentList,
    [REFUSED]: writ.refuseAccidentList,
    [WAITING]: writ.acceptAccidentList,
    [NOT_RECTIFIED]: writ.pendingAccidentList,
  }
  return order.map((text) => ({ text, dangers: lists[text] ?? [] }))
}

/** The inspectors' opinion on what a mine did about an order, as both sides read it. */
export interface StoredOpinion {
  docNum?: string
  mineName?: string
  decisionId?: string
  decisionCode?: string
  decisionDate?: string
  rectificationPeriod?: string
  passRecord?: WritDanger[]
  refuseRecord?: WritDanger[]
  opinion?: string
  checkOrgName?: string
  deptName?: string
  personList?: { userId: string; userName: string; userType?: string | number }[]
  createTime?: string
}

/** A stored opinion lists only the dangers that were decided. */
export const decidedIn = (opinion: StoredOpinion): Bucket[] => [
  { text: ACCEPTED, dangers: opinion.passRecord ?? [] },
  { text: REFUSED, dangers: opinion.refuseRecord ?? [] },
]
