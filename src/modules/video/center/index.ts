import { defineModule } from '@/common/config/module'
import { centerVideo, hosts } from './module'
import { routes } from './routes'

/** How many cameras of a region's mines can be seen, and whose video has stopped. */
export default defineModule(centerVideo, {
  apiHostConfig: hosts,
  routerConfigs: routes,
  launcherConfigs: [
    {
      code: 'INDUSTRIAL_VIDEO_NEW_LAUNCHER',
      name: '工业视频',
      order: 3,
      icon: 'video',
      routerPath: '/industrialVideoNew/index',
      groupCode: 'monitoringAndControl',
    },
  ],
})
