import { field, moduleStore } from '@/common/store/moduleStore'
import { notKept } from '@/components/lists/keptState'

/** What the records of a mine are read for. */
export interface RecordsOf {
  logicTreeCode?: string
  logicOrgId?: string
  year?: string
}

export const useAccident = moduleStore('Accident', {
  /** What the statistics showed when something deeper was opened. */
  indexData: field('SET_INDEX_DATA', notKept),
  fromOnePicRouterQuery: field('SET_FROM_ONE_PIC_ROUTEER_QUERY', {} as RecordsOf),
})
