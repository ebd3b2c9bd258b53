import { defineModule } from '@/common/config/module'
import { screens } from '@/common/router/route'
import { centerNetworking, hosts } from './module'
import { routes } from './routes'

const widget = screens(() => import('./widgets'))
const name = '数据联网情况'

/** Whether the data of a region's mines arrive. */
export default defineModule(centerNetworking, {
  apiHostConfig: hosts,
  routerConfigs: routes,
  launcherConfigs: [
    {
      code: 'NETWORKING_INFORMATION_LAUNCHER',
      name: '联网数据',
      order: 5,
      icon: 'cloud',
      routerPath: '/networkingInformation/home',
      groupCode: 'monitoringAndControl',
    },
  ],
  widgetConfigs: [
    { code: 'LWSJ_WIDGET1', name, groupCode: 'onePic', order: 1, component: widget('AreaWidget') },
    { code: 'LWSJ_WIDGET2', name, groupCode: 'mine', order: 1, component: widget('MineWidget') },
  ],
})
