import { defineModule } from '@/common/config/module'
import { hosts, output } from './module'
import { outputRoutes } from './routes'

/** How much coal a mine has brought up, hour by hour, day by day and month by month. */
export default defineModule(output, {
  apiHostConfig: hosts,
  routerConfigs: outputRoutes,
  launcherConfigs: [
    {
      code: 'OUTPUT_LAUNCHER',
      name: '产量监控',
      order: 1,
      icon: 'tv',
      routerPath: '/output/index',
      groupCode: 'monitoringAndControl',
    },
  ],
})
