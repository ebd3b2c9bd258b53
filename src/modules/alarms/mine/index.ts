import { defineModule } from '@/common/config/module'
import { hosts, mineAlarms } from './module'
import { routes } from './routes'

/** The alarms of one mine: those that go on, those that wait for a disposal, and those that are handled. */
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
