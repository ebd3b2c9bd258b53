import { field, moduleStore } from '@/common/store/moduleStore'
import type { DangerRow, RiskRow } from './api'

/** What each screen showed when a further one was opened, and the row that was tapped. */
export const useDoubleControl = moduleStore('DoubleControl', {
  hiddenDetail: field('SET_HIDDEN_DETAIL', undefined as RiskRow | DangerRow | undefined),
})
