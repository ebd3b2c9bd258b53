/*
 * Registers the module with an entry among the user tabs, which opens its screen by route name
 * instead of path.
 */
import { defineModule } from '@/common/config/module'
import { useAuthorization } from '@/modules/account/store'
import { barmasterExamination, hosts } from './module'
import { barmasterExaminationRoutes } from './routes'

/** The penalty points of a mine's head, and their reasons. */
export default defineModule(barmasterExamination, {
  apiHostConfig: hosts,
  routerConfigs: barmasterExaminationRoutes,
  launcherUserTabConfigs: [
    {
      code: 'MANAGE_LAUNCHER_USER_TAB',
      name: '矿长考核',
      order: 3,
      groupCode: 'group1',
      routerName: 'barmasterExamination-index',
      icon: 'user_ic_kzkh',
      // Without duty details the comparison is with undefined, so the answer is false.
      permissionCheckerFunc: () => useAuthorization().dutyInfo?.dutyName === '矿长',
    },
  ],
})
