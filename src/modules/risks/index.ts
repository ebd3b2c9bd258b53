import { defineModule } from '@/common/config/module'
import { doubleControl, hosts } from './module'
import { doubleControlRoutes } from './routes'

/** What can go wrong in a mine, and what was found wrong: its risks and its hidden dangers. */
export default defineModule(doubleControl, {
  apiHostConfig: hosts,
  routerConfigs: doubleControlRoutes,
  launcherConfigs: [
    {
      code: 'DOUBLECONTROL_LAUNCHER',
      name: '双预控',
      order: 12,
      icon: 'shuangkong',
      routerPath: '/doubleControl/index',
      groupCode: 'monitoringAndControl',
    },
  ],
})
