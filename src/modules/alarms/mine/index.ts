import { defineModule } from '@/common/config/module'
import { hosts, mineAlarms } from './module'
import { routes } from './routes'

/** The alarms of one mine: what goes on, what waits for a word, and what was done. */
export default defineModule(mineAlarms, {
  apiHostConfig: hosts,
  routerConfigs: routes,
  launcherConfigs: [
    {
      code: 'ALARMCENTER_LAUNCHER',
      name: '报警中心',
      order: 4,
      icon: 'bell',
      routerPath: '/alarmCenter/mine',
      groupCode: 'monitoringAndControl',
    },
  ],
})
