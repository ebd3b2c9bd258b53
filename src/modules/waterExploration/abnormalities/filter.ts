import type { RouteLocation } from 'vue-router'
import { readRecord } from '@/common/utils/readRecord'
import type { AbnormalFilter } from '../api'

/** What a search hands to the list. It holds for the one visit that follows. */
const KEY = 'abnormalSearchParam'
export const SEARCH = '/ts/abnormalSearch'

export const handOver = (filter: AbnormalFilter) => localStorage.setItem(KEY, JSON.stringify(filter))

/** Before the list is entered: a search that never led there is none. */
export function dropOldFilter(_to: RouteLocation, from: RouteLocation) {
  if (from.path !== SEARCH) localStorage.removeItem(KEY)
}

export function takeFilter(): Partial<AbnormalFilter> {
  const filter = readRecord(localStorage.getItem(KEY))
  localStorage.removeItem(KEY)
  return filter
}
