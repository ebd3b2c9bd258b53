import { defineModule } from '@/common/config/module'
import { legalLaunchers } from '@/modules/home/shared/legal/entries'
import { centerHome, hosts } from './module'
import home from './pictures/home.svg'
import homeActive from './pictures/home-active.svg'
import map from './pictures/map.svg'
import mapActive from './pictures/map-active.svg'
import { homeTab, onePicTab, routes, warningBlock } from './routes'

/** The first screens of an authority's staff: an overview of their region, and its map. */
export default defineModule(centerHome, {
  apiHostConfig: hosts,
  routerConfigs: routes,
  tabConfigs: [
    { code: 'CENTER_HOME_TAB', name: '首页', order: 0, activeIcon: homeActive, inactiveIcon: home, component: homeTab },
    {
      code: 'CENTER_ONE_PIC_TAB',
      name: '一张图',
      order: 1,
      activeIcon: mapActive,
      inactiveIcon: map,
      component: onePicTab,
    },
  ],
  homeWidgetConfigs: [{ code: 'HOME_WIDGET_MWPAN', name: '监测预警', order: 2, component: warningBlock }],
  launcherUserTabConfigs: legalLaunchers,
})
