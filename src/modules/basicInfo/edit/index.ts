import { defineModule } from '@/common/config/module'
import { basicInfoEditing, hosts } from './module'
import { mineBasicInfoEditRoutes } from './routes'

/** Here a mine's staff edit the information about their mine, in eighteen sections. */
export default defineModule(basicInfoEditing, {
  apiHostConfig: hosts,
  routerConfigs: mineBasicInfoEditRoutes,
  launcherConfigs: [
    {
      code: 'MINEBASICINFOEDIT_LAUNCHER',
      name: '編輯',
      order: 1,
      icon: 'tv',
      routerPath: '/mineBasicInfoEdit',
      groupCode: 'monitoringAndControl',
    },
  ],
})
