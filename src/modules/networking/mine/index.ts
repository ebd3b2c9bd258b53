import { defineModule } from '@/common/config/module'
import { hosts, mineNetworking } from './module'
import { infoUploadRoutes } from './routes'

/** Whether one mine's systems send their data, and when they didn't. */
export default defineModule(mineNetworking, {
  apiHostConfig: hosts,
  routerConfigs: infoUploadRoutes,
  launcherConfigs: [
    {
      code: 'INFOUPLOAD_LAUNCHER',
      name: '数据上传',
      order: 1,
      icon: 'cloud',
      routerPath: '/infoUpload/index',
      groupCode: 'monitoringAndControl',
    },
  ],
})
