import { field, moduleStore } from '@/common/store/moduleStore'
import type { HorizontalChartParams } from '@/components/curve/curves'

export const useProductionTrends = moduleStore('ProductionTrends', {
  /** The face that was opened last: its kind, by the place of its tab, and its name. */
  clickTabActive: field('SET_CLICK_TAB_ACTIVE', 0),
  clickTabPageName: field('SET_CLICK_TAB_PAGENAME', ''),
  horizontalchart: field('SET_HORIZONTAL_CHART', undefined as HorizontalChartParams | undefined),
})
