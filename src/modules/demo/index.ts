import { dictLoader } from '@/common/config/dictionary'
import { defineModule } from '@/common/config/module'
import { demo, hosts } from './module'
import { routes } from './routes'

/**
 * What the module offers. Only the catalogue imports this file.
 *
 * A module can also offer launchers, rows of the "my" page, widgets, tabs and steps after the login: see `ModuleConfig`
 * for all of them, and the account for a module that offers most.
 */
export default defineModule(demo, {
  apiHostConfig: hosts,
  routerConfigs: routes,
  dictLoaders: [dictLoader('DemoDict', () => import('./dictionary').then(({ loadDemoTree }) => loadDemoTree()))],
})
