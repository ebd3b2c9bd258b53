import type { RouteLocationNormalized } from 'vue-router'

export const WAITING = '01'
export const DONE = '02'

let tab = WAITING
/** Who comes back from a record is shown the events that are done. */
export function chooseTab(_to: RouteLocationNormalized, from: RouteLocationNormalized) {
  tab = from.name === 'disposalRecord' ? DONE : WAITING
}
export const openingTab = () => tab
