import { defineModule } from '@/common/config/module'
import { centerQuality, hosts } from './module'
import { routes } from './routes'

/** What the automatic checks found in the data that the mines of an area sent on a day. */
export default defineModule(centerQuality, {
  apiHostConfig: hosts,
  routerConfigs: routes,
  launcherConfigs: [
    {
      code: 'DATA_QUALITY_LAUNCHER',
      name: '数据质量检测',
      order: 6,
      icon: 'zljc',
      routerPath: '/dataQualityCenter/index',
      groupCode: 'monitoringAndControl',
    },
  ],
})
