import { field, moduleStore } from '@/common/store/moduleStore'
import { notKept } from '@/components/lists/keptState'

/** What the screens showed when something deeper was opened. */
export const useSafeCenter = moduleStore('SafeCenter', {
  home: field('SET_KEEPQUERY', notKept),
  list: field('SET_LIST_KEEPQUERY', notKept),
  mineDetail: field('SET_MINEDETAIL_KEEPQUERY', notKept),
})
