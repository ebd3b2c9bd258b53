import { field, moduleStore } from '@/common/store/moduleStore'
import { notKept } from '@/components/lists/keptState'

/** What the screens showed when a further one was opened. */
export const useDataQualityCenter = moduleStore('DataQualityCenter', {
  indexData: field('SET_INDEX_DATA', notKept),
  mineListData: field('SET_MINE_LIST_DATA', notKept),
  factorRankData: field('SET_FACTOR_RANK_DATA', notKept),
})
