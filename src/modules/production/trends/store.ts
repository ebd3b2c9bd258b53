import { field, moduleStore } from '@/common/store/moduleStore'
import type { HorizontalChartParams } from '@/components/curve/curves'
import { notKept } from '@/components/lists/keptState'

export const useProductionTrends = moduleStore('ProductionTrends', {
  /** The kind of the face that was opened last, by the place of its tab. */
  clickTabActive: field('SET_CLICK_TAB_ACTIVE', 0),
  /** The name of the face that was opened last. */
  clickTabPageName: field('SET_CLICK_TAB_PAGENAME', ''),
  /** What the list of faces showed when one was opened. */
  index: field('SET_INDEX_KEEPQUERY', notKept),
  horizontalchart: field('SET_HORIZONTAL_CHART', undefined as HorizontalChartParams | undefined),
})
