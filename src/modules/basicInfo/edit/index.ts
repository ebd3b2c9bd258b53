import { defineModule } from '@/common/config/module'
import { basicInfoEditing, hosts } from './module'
import { mineBasicInfoEditRoutes } from './routes'

/** A mine's staff keep what their mine tells of itself: eighteen sections, from its licences to its shafts. */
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
