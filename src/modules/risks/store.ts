import { field, moduleStore } from '@/common/store/moduleStore'
import { notKept } from '@/components/lists/keptState'
import type { DangerRow, RiskRow } from './api'

/** What each screen showed when it led on, and the row that was tapped. */
export const useDoubleControl = moduleStore('DoubleControl', {
  tabs: field('SET_CLICK_TAB_ACTIVE', notKept),
  filters: field('SET_ACTIVE_SELECT', notKept),
  status: field('SET_ACTIVE_CLASS', notKept),
  hiddenDetail: field('SET_HIDDEN_DETAIL', undefined as RiskRow | DangerRow | undefined),
})
