import { defineModule } from '@/common/config/module'
import { legalLaunchers } from '@/components/legal/entries'
import { MINE_HOME } from './module'
import { routes } from './routes'

/** What the staff of a mine see first. */
export default defineModule(MINE_HOME, {
  routerConfigs: routes,
  launcherUserTabConfigs: legalLaunchers,
})
