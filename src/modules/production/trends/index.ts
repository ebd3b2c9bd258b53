import { defineModule } from '@/common/config/module'
import { hosts, productionTrends } from './module'
import { productionTrendsRoutes } from './routes'

/** Which faces and machines of a mine run, with whom and in what air. */
export default defineModule(productionTrends, {
  apiHostConfig: hosts,
  routerConfigs: productionTrendsRoutes,
  launcherConfigs: [
    {
      code: 'PRODUCTION_TRENDS_LAUNCHER',
      name: '生产动态',
      order: 2,
      icon: 'scdt',
      routerPath: '/produnction/index',
      groupCode: 'monitoringAndControl',
    },
  ],
})
