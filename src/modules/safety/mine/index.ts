import { defineModule } from '@/common/config/module'
import { hosts, mineSafety } from './module'
import { routes } from './routes'

/** What the sensors of one mine read, and whether they do. */
export default defineModule(mineSafety, {
  apiHostConfig: hosts,
  routerConfigs: routes,
  launcherConfigs: [
    {
      code: 'SAFE_LAUNCHER',
      name: '安全监测',
      order: 1,
      icon: 'safe',
      routerPath: '/safe/index',
      groupCode: 'monitoringAndControl',
    },
  ],
})
