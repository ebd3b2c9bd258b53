import type { RouteLocation } from 'vue-router'
import { readRecord } from '@/common/utils/readRecord'
import type { SearchWords } from '../search/searchFields'

/** What the reports are narrowed by: it goes from the search to the next visit of their list, and no further. */
const KEY = 'geophyscialSearchParam'
export const SEARCH = '/ts/geophyscialSearch'

export const passFilter = (words: SearchWords) => localStorage.setItem(KEY, JSON.stringify(words))

/** Before the list is entered: a search that never led there is none. */
export function dropOldFilter(_to: RouteLocation, from: RouteLocation) {
  if (from.path !== SEARCH) localStorage.removeItem(KEY)
}

export function takeFilter() {
  const { tunnelId, result } = readRecord(localStorage.getItem(KEY))
  localStorage.removeItem(KEY)
  return { tunnelId: String(tunnelId ?? ''), result: String(result ?? '') }
}
