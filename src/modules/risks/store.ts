import { field, moduleStore } from '@/common/store/moduleStore'
import type { DangerRow, RiskRow } from './api'

export const useDoubleControl = moduleStore('DoubleControl', {
  /** The row that was tapped in a list, for the screen with its details. */
  hiddenDetail: field('SET_HIDDEN_DETAIL', undefined as RiskRow | DangerRow | undefined),
})
