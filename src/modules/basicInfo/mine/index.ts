import { defineModule } from '@/common/config/module'
import { hosts, mineBasicInfo } from './module'
import { mineBasicInfoRoutes } from './routes'

/** All information about a mine, for its own staff and for an authority that has chosen it. */
export default defineModule(mineBasicInfo, {
  apiHostConfig: hosts,
  routerConfigs: mineBasicInfoRoutes,
  launcherConfigs: [
    {
      code: 'MINEBASICINFO_LAUNCHER',
      name: '煤矿基本信息',
      order: 1,
      icon: 'book',
      routerPath: '/mineBasicInfo/index',
      groupCode: 'monitoringAndControl',
    },
  ],
})
