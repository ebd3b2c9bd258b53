import { field, moduleStore } from '@/common/store/moduleStore'
import type { RecordsQuery } from './api'

export const useMineDataQuality = moduleStore('MineDataQuality', {
  /** What the filter has chosen for the home, until that takes it. */
  chosen: field('SET_SEARCH', undefined as { date: string; err_type: string } | undefined),
  /** Whose records are shown. */
  detail_item: field('SET_DETAIL_KEEPQUERY', undefined as RecordsQuery | undefined),
})
