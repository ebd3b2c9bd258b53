import { defineModule } from '@/common/config/module'
import { centerMineInfo, hosts } from './module'
import { basicInfoRoutes } from './routes'

/** What the mines of a region are like: counted, listed, and one by one. */
export default defineModule(centerMineInfo, {
  apiHostConfig: hosts,
  routerConfigs: basicInfoRoutes,
  launcherConfigs: [
    {
      code: 'BASICINFO_LAUNCHER',
      name: '基础信息',
      order: 2,
      icon: 'book',
      routerPath: '/basicInfoNew/index',
      groupCode: 'mine',
    },
  ],
  dictLoaders: [(owner) => import('./mines/search').then(({ basicInfoDict }) => basicInfoDict(owner))],
})
