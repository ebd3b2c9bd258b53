import { defineModule } from '@/common/config/module'
import { comprehensiveEvaluation, hosts } from './module'
import { evaluationRoutes } from './routes'

/** A mine's score, with its reasons and its course. */
export default defineModule(comprehensiveEvaluation, {
  apiHostConfig: hosts,
  routerConfigs: evaluationRoutes,
  launcherConfigs: [
    {
      code: 'COMPREHENSIVE_LAUNCHER',
      name: '综合评价',
      order: 3,
      icon: 'ic_zhpj',
      routerPath: '/evaluation/index',
      groupCode: 'monitoringAndControl',
    },
  ],
})
