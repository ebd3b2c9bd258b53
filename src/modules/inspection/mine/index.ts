import { defineModule } from '@/common/config/module'
import { hosts, mineInspection } from './module'
import { routes } from './routes'

/** What the authority's inspections found in the user's own mine, and what the mine does about it. */
export default defineModule(mineInspection, {
  apiHostConfig: hosts,
  routerConfigs: routes,
  dictLoaders: [(owner) => import('./dictionaries').then(({ loadDictionaries }) => loadDictionaries(owner))],
  launcherConfigs: [
    {
      code: 'WBJC_LAUNCHER',
      // The blank is part of the name that the services know.
      name: ' 外部检查',
      order: 12,
      icon: 'wbjc',
      routerPath: '/wbjc/index',
      groupCode: 'monitoringAndControl',
    },
  ],
})
