import { readRecord } from '@/common/utils/readRecord'
import type { SearchWords } from '@/components/search/searchFields'

/** What the acceptances are narrowed by: a search sets it, and it holds until their list is left for the module's home. */
const KEY = 'acceptanceSearchParam'

export function storedFilter() {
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
