import { defineModule } from '@/common/config/module'
import { gasDrainage, hosts } from './module'
import { gasRouterConfigs } from './routes'

/** The boreholes by which a mine drains its gas, from the design to the acceptance. */
export default defineModule(gasDrainage, {
  apiHostConfig: hosts,
  routerConfigs: gasRouterConfigs,
  launcherConfigs: [
    {
      code: 'GAS_MANAGE_LAUNCHER',
      name: '瓦斯管理',
      order: 1,
      icon: 'wsgl',
      routerPath: '/gasManage/index',
      groupCode: 'monitoringAndControl',
    },
  ],
})
