import { field, moduleStore } from '@/common/store/moduleStore'
import type { CheckScore, PointShare } from './api'

/** What the first screen passes to the others. */
export const useMineBarmasterExamination = moduleStore('MineBarmasterExamination', {
  statisticsChart: field('SET_STATISTICS_CHART', [] as PointShare[]),
  assessment: field('SET_ASSESSMENT', undefined as CheckScore | undefined),
})
