import { defineModule } from '@/common/config/module'
import { hosts, mineVideo } from './module'
import { mineVideoRoutes } from './routes'

/** What the cameras of one mine see now. */
export default defineModule(mineVideo, {
  apiHostConfig: hosts,
  routerConfigs: mineVideoRoutes,
  launcherConfigs: [
    {
      code: 'INDUSTRIAL_VIDEO_LAUNCHER',
      name: '工业视频',
      order: 1,
      icon: 'video',
      routerPath: '/industrialVideo/index',
      groupCode: 'monitoringAndControl',
    },
  ],
})
