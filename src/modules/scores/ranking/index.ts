import { defineModule } from '@/common/config/module'
import { hosts, usedRank } from './module'
import { usedRankRoutes } from './routes'

/** How much the mines of the province use the app. */
export default defineModule(usedRank, {
  apiHostConfig: hosts,
  routerConfigs: usedRankRoutes,
  launcherUserTabConfigs: [
    {
      code: 'USEDRANK_LAUNCHER_USER_TAB',
      name: '煤矿使用排名',
      order: 3,
      groupCode: 'group1',
      routerName: 'usedRank-index',
      icon: 'ranking',
    },
  ],
})
