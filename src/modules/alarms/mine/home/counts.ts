import type { Figure } from '@/modules/alarms/shared/records'
import type { StatusCount } from '../api'

/** A state of alarms, with the number that its card shows. */
export interface CountedStatus extends StatusCount {
  /** How many there are in all, while `count` tells of chosen days. */
  inAll?: Figure
}

const change = (statuses: CountedStatus[], place: number, changed: (status: CountedStatus) => CountedStatus) =>
  statuses.map((status, index) => (index === place ? changed(status) : status))

/** Until the chosen days are counted, the card shows no number: the former one belongs to other days. */
export const waitForCount = (statuses: CountedStatus[], place: number) =>
  change(statuses, place, ({ inAll, ...status }) => ({
    ...status,
    count: null,
    inAll: inAll === undefined ? status.count : inAll,
  }))

export const takeCount = (statuses: CountedStatus[], place: number, count: Figure) =>
  change(statuses, place, (status) => ({ ...status, count }))

/** Once its days are no longer chosen, a card tells again how many there are in all. */
export const countInAll = (statuses: CountedStatus[], place: number) =>
  change(statuses, place, ({ inAll, ...status }) => (inAll === undefined ? status : { ...status, count: inAll }))
