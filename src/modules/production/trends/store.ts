import { field, moduleStore } from '@/common/store/moduleStore'
import type { HorizontalChartParams } from '@/components/curve/curves'
import { notKept } from '@/components/lists/keptState'

export const useProductionTrends = moduleStore('ProductionTrends', {
  /** The face that was opened last: its kind, by the place of its tab, and its name. */
  clickTabActive: field('SET_CLICK_TAB_ACTIVE', 0),
  clickTabPageName: field('SET_CLICK_TAB_PAGENAME', ''),
  index: field('SET_INDEX_KEEPQUERY', notKept),
  horizontalchart: field('SET_HORIZONTAL_CHART', undefined as HorizontalChartParams | undefined),
})
