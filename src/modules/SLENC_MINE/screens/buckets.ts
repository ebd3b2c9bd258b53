import type { WritDanger } from '@/components/inspection/records'
import type { Inspection, MineOpinion } from '../api'

export const ACCEPTED = '已验收通过'
export const WAITING = '待验收'
export const REFUSED = '验收不通过'
export const OPEN = '待整改'

export interface Bucket {
  text: string
  colour: string
  dangers: WritDanger[]
}

const GOOD = 'var(--good)'
const BAD = 'var(--danger)'

/** How far the mine has come with the hidden dangers of an order. */
export const bucketsOf = (inspection: Inspection): Bucket[] => [
  { text: ACCEPTED, colour: GOOD, dangers: inspection.endAccidentList ?? [] },
  { text: WAITING, colour: GOOD, dangers: inspection.acceptAccidentList ?? [] },
  { text: REFUSED, colour: BAD, dangers: inspection.refuseAccidentList ?? [] },
  { text: OPEN, colour: BAD, dangers: inspection.pendingAccidentList ?? [] },
]

/** What the inspectors decided in one opinion. */
export const decidedIn = (opinion: MineOpinion): Bucket[] => [
  { text: ACCEPTED, colour: GOOD, dangers: opinion.passRecord ?? [] },
  { text: REFUSED, colour: BAD, dangers: opinion.refuseRecord ?? [] },
]
