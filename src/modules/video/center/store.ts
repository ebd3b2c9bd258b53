import { field, moduleStore } from '@/common/store/moduleStore'
import { notKept } from '@/components/lists/keptState'

/** What the screens showed when a further one was opened. */
export const useVideo = moduleStore('Video', {
  home: field('SET_HOME_KEEPQUERY', notKept),
  list: field('SET_KEEPQUERY', notKept),
})
