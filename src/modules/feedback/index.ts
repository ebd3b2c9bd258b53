import { defineModule } from '@/common/config/module'
import { ANDROID_ACTIVITY_CONST, feedback, hosts } from './module'
import { routes } from './routes'

/** The users' channel to the operator, and the app's usage log. */
export default defineModule(feedback, {
  apiHostConfig: hosts,
  routerConfigs: routes,
  launcherUserTabConfigs: [
    {
      code: 'FEEDBACK_LAUNCHER_USER_TAB',
      name: '意见反馈',
      groupCode: 'group1',
      order: 3,
      routerName: 'platform-feedBack',
      icon: 'user_ic_yijian',
    },
  ],
  constantData: { ANDROID_ACTIVITY_CONST },
})
