import { noteInAddress } from '@/common/router/backOr'
import { router } from '@/common/router/router'
import type { SearchWords } from '@/components/search/searchFields'

type List = '/ts/acceptance' | '/ts/tunnelingReport'
const handed = new Map<List, SearchWords>()

/** For the list that the search form leads back to. */
export const handWords = (list: List) => (words: SearchWords) => {
  handed.set(list, words)
}

/**
 * What a list is narrowed to. It stands in its address, so that only who comes from the search, or back from a record,
 * finds it so: from everybody else it would hide without a word what waits for him.
 */
export function wordsOf(list: List): SearchWords {
  const words = handed.get(list)
  handed.delete(list)
  const { path, query } = router.currentRoute.value
  if (!words) return path === list ? (query as SearchWords) : {}
  noteInAddress(Object.fromEntries(Object.entries(words).filter(([, word]) => word)))
  return words
}
