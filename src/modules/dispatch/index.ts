import { defineModule } from '@/common/config/module'
import { dispatch, hosts } from './module'
import { heidengRoutes } from './routes'

/** An analysis of video raises alarms in a mine. Users watch its cameras, assign the alarms and deal with them. */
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
