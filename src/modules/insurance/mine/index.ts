import { defineModule } from '@/common/config/module'
import { hosts, mineInsurance } from './module'
import { zarovMineRouterConfigs } from './routes'

/** The mine's side of the insurance. Its lists and records are those of the authorities' module. */
export default defineModule(mineInsurance, {
  apiHostConfig: hosts,
  routerConfigs: zarovMineRouterConfigs,
  launcherConfigs: [
    {
      code: 'ZOV_LAUNCHER',
      name: '安责险',
      order: 4,
      icon: 'zov',
      routerPath: '/zarov_mine/home',
      groupCode: 'monitoringAndControl',
    },
  ],
})
