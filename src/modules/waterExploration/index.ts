import { defineModule } from '@/common/config/module'
import { hosts, waterExploration } from './module'
import { tanshuiRoutes } from './routes'

/** What a mine knows of the water before its faces: where it drills, and what the drilling found. */
export default defineModule(waterExploration, {
  apiHostConfig: hosts,
  routerConfigs: tanshuiRoutes,
  launcherConfigs: [
    {
      code: 'TANSHUI_LAUNCHER',
      name: '探水管理',
      order: 2,
      icon: 'tv',
      routerPath: '/ts/home',
      groupCode: 'monitoringAndControl',
    },
  ],
})
