import { field, moduleStore } from '@/common/store/moduleStore'
import { notKept } from '@/components/lists/keptState'

/** What the screens showed when they opened a detail. */
export const useNetwork = moduleStore('Network', {
  home: field('SET_KEEPQUERY', notKept),
  search: field('SET_SEARCH_KEEPQUERY', notKept),
  list: field('SET_LIST_KEEPQUERY', notKept),
})
