import { defineModule } from '@/common/config/module'
import { hosts, shiftLeaders } from './module'
import { signInSettingRoutes } from './routes'

/** Who of a mine's staff leads its shifts, and so has to sign in on duty. */
export default defineModule(shiftLeaders, {
  apiHostConfig: hosts,
  routerConfigs: signInSettingRoutes,
  launcherConfigs: [
    {
      code: 'SIGNIN_SETTING_LAUNCHER',
      name: '带班领导配置',
      order: 11,
      icon: 'dbldpz',
      routerPath: '/leaderSetting/detail',
      groupCode: 'monitoringAndControl',
    },
  ],
})
