import { field, moduleStore } from '@/common/store/moduleStore'
import type { RecordsQuery } from './api'

export const useMineDataQuality = moduleStore('MineDataQuality', {
  /** The choice in the filter, until the home takes it over. */
  chosen: field('SET_SEARCH', undefined as { date: string; err_type: string } | undefined),
  /** The check and the day whose records are shown. */
  detail_item: field('SET_DETAIL_KEEPQUERY', undefined as RecordsQuery | undefined),
})
