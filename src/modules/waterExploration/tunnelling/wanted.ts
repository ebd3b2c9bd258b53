import type { SearchWords } from '@/components/search/searchFields'
import { cameFrom } from '../search/handOver'

const everything = { tunnelingWorkKey: '', tunnelingStartTime: '', tunnelingEndTime: '' }
let wanted = everything

/** What the search form asks the list for; it lasts until the list is left by its own arrow. */
export const want = (words: SearchWords = {}) => {
  wanted = { ...everything, ...words }
}

/** Whoever comes from the module's home wants everything, and finds it so when he comes back from a report. */
export function wantedNow() {
  if (cameFrom().startsWith('/ts/home')) want()
  return wanted
}
