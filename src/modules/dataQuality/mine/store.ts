import { field, moduleStore } from '@/common/store/moduleStore'
import { notKept } from '@/components/lists/keptState'
import type { RecordsQuery } from './api'

export const useMineDataQuality = moduleStore('MineDataQuality', {
  /** What the home showed when something deeper was opened. */
  home: field('SET_INDEX_KEEPQUERY', notKept),
  /** What the filter has chosen for the home, until that takes it. */
  chosen: field('SET_SEARCH', undefined as { date: string; err_type: string } | undefined),
  /** Whose records are shown. */
  detail_item: field('SET_DETAIL_KEEPQUERY', undefined as RecordsQuery | undefined),
})
