import { defineModule } from '@/common/config/module'
import { hosts, mineQuality } from './module'
import { routes } from './routes'

/** What the automatic checks found in the data that a mine has sent. */
export default defineModule(mineQuality, {
  apiHostConfig: hosts,
  routerConfigs: routes,
  launcherConfigs: [
    {
      code: 'DATAQUALITY_LAUNCHER',
      name: '数据质量检测',
      order: 3,
      icon: 'zljc',
      routerPath: '/dataQuality/index',
      groupCode: 'monitoringAndControl',
    },
  ],
})
