import { defineModule } from '@/common/config/module'
import { hosts, mineDossier } from './module'
import { mineDocRoutes } from './routes'

/** The mines of a region by their first letters. Each opens its overview. */
export default defineModule(mineDossier, {
  apiHostConfig: hosts,
  routerConfigs: mineDocRoutes,
  launcherConfigs: [
    {
      code: 'MINEDOC_LAUNCHER',
      name: '煤矿综合概览',
      order: 1,
      icon: 'ic_zf_mkda',
      routerPath: '/mineDoc/index',
      groupCode: 'mine',
    },
  ],
  dictLoaders: [(owner) => import('./search').then(({ mineDocDict }) => mineDocDict(owner))],
})
