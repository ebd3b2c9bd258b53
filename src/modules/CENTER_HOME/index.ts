import { defineModule } from '@/common/config/module'
import { legalLaunchers } from '@/components/legal/entries'
import { CENTER_HOME } from './module'
import { routes } from './routes'

/** What the staff of an authority see first. */
export default defineModule(CENTER_HOME, {
  routerConfigs: routes,
  launcherUserTabConfigs: legalLaunchers,
})
