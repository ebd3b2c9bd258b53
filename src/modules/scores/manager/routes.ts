/*
 * Maps the module's paths to screens that are imported on demand.
 */
import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

/**
 * The user tab refers to `barmasterExamination-index`, so that name must stay the same in both
 * places.
 */
export const barmasterExaminationRoutes = [
  route('/barmasterExamination/index', 'barmasterExamination-index', '矿长考核主页', screen('ManagerScores')),
  route(
    '/barmasterExamination/statisticsChart',
    'barmasterExamination-statisticsChart',
    '矿长考核统计图',
    screen('StatisticsChart'),
  ),
  route('/barmasterExamination/docPage', 'barmasterExamination-docPage', '矿长考核统计图', screen('DocPage')),
]
