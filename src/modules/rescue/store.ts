import { field, moduleStore } from '@/common/store/moduleStore'
import { notKept } from '@/components/lists/keptState'

/**
 * What the screens showed when a further one was opened. A new list needs no field here: `useKeptState()` then finds a
 * place by itself.
 */
export const useRescue = moduleStore('Rescue', {
  home: field('SET_HOME_KEEPQUERY', notKept),
  teamList: field('SET_TEAMLIST_KEEPQUERY', notKept),
})
