import { readRecord } from '@/common/utils/readRecord'
import type { SearchWords } from '@/components/search/searchFields'
import { cameFrom } from '../search/handOver'

/** What the acceptances are narrowed by: a search sets it, and it holds until their list is left for the module's home. */
const KEY = 'acceptanceSearchParam'

export function storedFilter() {
  // It is still there if the app ended in the list, and would hide without a word what waits.
  if (cameFrom().startsWith('/ts/home')) forgetFilter()
  const stored = readRecord(localStorage.getItem(KEY))
  const word = (field: string) => String(stored[field] ?? '')
  return {
    workName: word('workName'),
    startTime: word('startTime'),
    endTime: word('endTime'),
    status: word('status'),
  }
}

export const storeFilter = (words: SearchWords) => localStorage.setItem(KEY, JSON.stringify(words))
export const forgetFilter = () => localStorage.removeItem(KEY)
