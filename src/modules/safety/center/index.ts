import { defineModule } from '@/common/config/module'
import { centerSafety, hosts } from './module'
import { routes } from './routes'

/** The sensors of all mines in a region: which mines send, and where something alarms. */
export default defineModule(centerSafety, {
  apiHostConfig: hosts,
  routerConfigs: routes,
  launcherConfigs: [
    {
      code: 'SAFE_MONITOR_LAUNCHER',
      name: '安全监控',
      order: 1,
      icon: 'safe',
      routerPath: '/safeMonitor/Index',
      groupCode: 'monitoringAndControl',
    },
  ],
})
