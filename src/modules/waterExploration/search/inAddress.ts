import { noteInAddress } from '@/common/router/backOr'
import { router } from '@/common/router/router'
import type { SearchWords } from '@/components/search/searchFields'

type List = '/ts/acceptance' | '/ts/tunnelingReport'
const handed = new Map<List, SearchWords>()

/** Hands the words of a search form to its list. */
export const handWords = (list: List) => (words: SearchWords) => {
  handed.set(list, words)
}

/**
 * What a list is narrowed to. The list notes it in its address: so it holds for the way back from a record, but not
 * when the list is opened anew, where it would hide what waits for the user.
 */
export function wordsOf(list: List): SearchWords {
  const words = handed.get(list)
  handed.delete(list)
  const { path, query } = router.currentRoute.value
  if (!words) return path === list ? (query as SearchWords) : {}
  noteInAddress(Object.fromEntries(Object.entries(words).filter(([, word]) => word)))
  return words
}
