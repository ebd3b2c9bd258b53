/*
 * Maps the two evaluation paths to screens that are imported on demand.
 */
import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const evaluationRoutes = [
  route('/evaluation/index', 'evaluation-index', '综合评价主页', screen('EvaluationHome')),
  route('/evaluation/safeEvaluation', 'evaluation-safeEvaluation', '安全评价主页', screen('ScoreTrend')),
]
