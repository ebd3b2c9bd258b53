import { readRecord } from '@/common/utils/readRecord'
import type { SearchWords } from '../search/searchFields'

/** What the search form asks the list for: it holds for the one visit that follows. */
const KEY = 'drillSearchParam'

export const storeFilter = (words: SearchWords) => localStorage.setItem(KEY, JSON.stringify(words))

export function takeFilter() {
  const stored = readRecord(localStorage.getItem(KEY))
  localStorage.removeItem(KEY)
  const word = (field: string) => String(stored[field] ?? '')
  return { workName: word('workName'), startTime: word('startTime'), endTime: word('endTime') }
}
