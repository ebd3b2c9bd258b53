import { defineModule } from '@/common/config/module'
import { hosts, signIn } from './module'
import { signInRoutes } from './routes'

/** Whoever leads a shift signs in where he is. */
export default defineModule(signIn, {
  apiHostConfig: hosts,
  routerConfigs: signInRoutes,
  launcherConfigs: [
    {
      code: 'SIGNIN_LAUNCHER',
      name: '签到',
      order: 10,
      icon: 'qxzs_qd',
      routerPath: '/signIn/index',
      groupCode: 'monitoringAndControl',
    },
  ],
})
