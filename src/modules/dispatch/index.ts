import { defineModule } from '@/common/config/module'
import { dispatch, hosts } from './module'
import { heidengRoutes } from './routes'

/** What an analysis of video finds in a mine: seen live, given to somebody, dealt with. */
export default defineModule(dispatch, {
  apiHostConfig: hosts,
  routerConfigs: heidengRoutes,
  launcherConfigs: [
    {
      code: 'HDDD_LAUNCHER',
      name: '黑灯调度',
      order: 3,
      icon: 'icon-ic_hddd',
      routerPath: '/hd/home',
      groupCode: 'monitoringAndControl',
    },
  ],
})
