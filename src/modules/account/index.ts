/*
 * Registers the account module: its routes, the user's own tab, the entries shown there and the
 * work that follows a login. Which of that work applies depends on the edition: `center` fetches
 * the logical organisation tree, `mine` the plain tree and the user's responsibility right. Tab
 * entries lead to a named route, except the contact entry, which dials.
 */
import { defineModule } from '@/common/config/module'
import { settings } from '@/common/config/settings'
import { screens } from '@/common/router/route'
import { dial } from '@/platform/shell'
import { account, hosts } from './module'
import inactiveIcon from './pictures/my.svg'
import activeIcon from './pictures/my-active.svg'
import { routes } from './routes'
import { useLogicOrg, useMineCoal, useOrg } from './store'

/**
 * The tab's component comes by dynamic import, so its code stays out of this module's own.
 */
const main = screens(() => import('./main'))

/** The session, the account screens and the main screen: what every edition has. */
export default defineModule(account, {
  // Without it nobody could sign in.
  required: true,
  apiHostConfig: hosts,
  routerConfigs: routes,
  tabConfigs: [
    {
      code: 'PLATFORM_USER_INFO_TAB',
      name: '我的',
      order: 3,
      activeIcon,
      inactiveIcon,
      component: main('UserInfoTab'),
    },
  ],
  launcherUserTabConfigs: [
    {
      code: 'SHARE_LAUNCHER_USER_TAB',
      name: '分享',
      groupCode: 'group1',
      order: 1,
      routerName: 'platform-share',
      icon: 'user_ic_share',
    },
    {
      code: 'ABOUT_US_LAUNCHER_USER_TAB',
      name: '关于我们',
      groupCode: 'group2',
      order: 3,
      routerName: 'AboutUs',
      icon: 'user_ic_about',
    },
    {
      code: 'CONTACT_US_LAUNCHER_USER_TAB',
      name: '联系我们',
      groupCode: 'group3',
      order: 1,
      // Both functions read the hotline when called, not at registration, so the number dialled
      // and the number displayed come from the same setting.
      clickFunc: () => dial(settings.serviceHotline),
      rightText: () => settings.serviceHotline,
      icon: 'user_ic_service',
    },
    {
      code: 'SET_UP_LAUNCHER_USER_TAB',
      name: '设置',
      groupCode: 'group3',
      order: 2,
      routerName: 'platform-safetyCenter',
      icon: 'user_ic_set',
    },
  ],
  processSyncAfterLogin: [
    { run: () => useLogicOrg().fetchLogicOrgTree(), edition: 'center' },
    { run: () => useOrg().fetchOrgTree(), edition: 'mine' },
    { run: () => useMineCoal().getMineResponsibleAuth(), edition: 'mine' },
  ],
})
