import { defineModule } from '@/common/config/module'
import { hosts, specialReports } from './module'
import { routes } from './routes'

/** What the authority asks the mine to report, and the mine's answers. */
export default defineModule(specialReports, {
  apiHostConfig: hosts,
  routerConfigs: routes,
  launcherConfigs: [
    {
      code: 'SPECIALREPORT_LAUNCHER',
      name: '专项汇报',
      order: 10,
      icon: 'zxhb',
      routerPath: '/specialReport/index',
      groupCode: 'monitoringAndControl',
    },
  ],
})
