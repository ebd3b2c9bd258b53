import { defineModule } from '@/common/config/module'
import { hosts, rescue } from './module'
import { rescueRoutes } from './routes'

/** Whom an authority can call to the rescue in its area, and which mines are prepared for an emergency. */
export default defineModule(rescue, {
  apiHostConfig: hosts,
  routerConfigs: rescueRoutes,
  launcherConfigs: [
    {
      code: 'RESCUE_LAUNCHER',
      name: '应急救援信息',
      order: 4,
      icon: 'tubiaojinjijiuyuan',
      routerPath: '/rescue/index',
      groupCode: 'mine',
    },
  ],
  dictLoaders: [(owner) => import('./dictionaries').then(({ rescueDict }) => rescueDict(owner))],
})
