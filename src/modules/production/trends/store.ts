import { field, moduleStore } from '@/common/store/moduleStore'
import type { HorizontalChartParams } from '@/components/curve/curves'

export const useProductionTrends = moduleStore('ProductionTrends', {
  /** The kind of the face that was opened last, by the place of its tab. */
  clickTabActive: field('SET_CLICK_TAB_ACTIVE', 0),
  /** The name of the face that was opened last. */
  clickTabPageName: field('SET_CLICK_TAB_PAGENAME', ''),
  horizontalchart: field('SET_HORIZONTAL_CHART', undefined as HorizontalChartParams | undefined),
})
