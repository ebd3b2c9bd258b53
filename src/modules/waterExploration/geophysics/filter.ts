import { readRecord } from '@/common/utils/readRecord'
import type { SearchWords } from '../search/searchFields'

/** What the reports are narrowed by: it goes from the search to the next visit of their list, and no further. */
const KEY = 'geophyscialSearchParam'

export const passFilter = (words: SearchWords) => localStorage.setItem(KEY, JSON.stringify(words))

export function takeFilter() {
  const { tunnelId, result } = readRecord(localStorage.getItem(KEY))
  localStorage.removeItem(KEY)
  return { tunnelId: String(tunnelId ?? ''), result: String(result ?? '') }
}
