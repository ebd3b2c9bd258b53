/*
 * Registers the mine edition's home with the app: two tabs, the legal pages with their launchers,
 * and two loads handed over to run after login. Those loads and the badge count share one store.
 */
import { defineModule } from '@/common/config/module'
import { legalLaunchers } from '@/modules/home/shared/legal/entries'
import { hosts, mineHome } from './module'
import home from './pictures/home.svg'
import homeActive from './pictures/home-active.svg'
import work from './pictures/work.svg'
import workActive from './pictures/work-active.svg'
import { homeTab, routes, workBenchTab } from './routes'

/**
 * Imported on demand, so that registering the module does not pull in the store and its calls.
 */
const store = () => import('./store').then(({ useMineHome }) => useMineHome())

/** The first screens of a mine's staff: an overview of their mine, and their tasks. */
export default defineModule(mineHome, {
  apiHostConfig: hosts,
  routerConfigs: routes,
  tabConfigs: [
    { code: 'MINE_HOME_TAB', name: '首页', order: 0, activeIcon: homeActive, inactiveIcon: home, component: homeTab },
    {
      code: 'MINE_WORK_BENCH_TAB',
      name: '工作台',
      order: 1,
      activeIcon: workActive,
      inactiveIcon: work,
      component: workBenchTab,
      // The badge takes the number that this resolves to. The same call also sets `waiting` in the
      // store, which `useRenewal` watches.
      fetchBadgeCountPromiseFunc: () => store().then((mineHome) => mineHome.getWorkBenchTaskInfo()),
    },
  ],
  launcherUserTabConfigs: legalLaunchers,
  processAsyncAfterLogin: [
    { run: () => store().then((mineHome) => mineHome.getMineIndexModel()) },
    { run: () => store().then((mineHome) => mineHome.getMineIndexInfo()) },
  ],
})
