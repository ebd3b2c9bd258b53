import { defineModule } from '@/common/config/module'
import { screens } from '@/common/router/route'
import { centerNetworking, hosts } from './module'
import { routes } from './routes'

const widget = screens(() => import('./widgets'))
const name = '数据联网情况'

/** Whether the mines' data arrive. */
export default defineModule(centerNetworking, {
  apiHostConfig: hosts,
  routerConfigs: routes,
  widgetConfigs: [
    { code: 'LWSJ_WIDGET1', name, groupCode: 'onePic', order: 1, component: widget('AreaWidget') },
    { code: 'LWSJ_WIDGET2', name, groupCode: 'mine', order: 1, component: widget('MineWidget') },
  ],
})
