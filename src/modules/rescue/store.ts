import { field, moduleStore } from '@/common/store/moduleStore'
import { notKept } from '@/components/lists/keptState'

/** What the screens showed when something deeper was opened. */
export const useRescue = moduleStore('Rescue', {
  home: field('SET_HOME_KEEPQUERY', notKept),
  teamList: field('SET_TEAMLIST_KEEPQUERY', notKept),
})
