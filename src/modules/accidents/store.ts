import { field, moduleStore } from '@/common/store/moduleStore'
import { notKept } from '@/components/lists/keptState'
import type { AreaYear } from './api'

export const useAccident = moduleStore('Accident', {
  /** What the statistics showed when a search or a mine was opened. */
  indexData: field('SET_INDEX_DATA', notKept),
  /** The area and the year for which the records of a mine are read. */
  fromOnePicRouterQuery: field('SET_FROM_ONE_PIC_ROUTEER_QUERY', {} as Partial<AreaYear>),
})
