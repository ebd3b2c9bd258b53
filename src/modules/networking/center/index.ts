import { defineModule } from '@/common/config/module'
import { screens } from '@/common/router/route'
import { centerNetworking, hosts } from './module'

const widget = screens(() => import('./widgets'))
const name = '数据联网情况'

/** Whether the mines' data arrive: so far on the area's and the mine's overview. */
export default defineModule(centerNetworking, {
  apiHostConfig: hosts,
  widgetConfigs: [
    { code: 'LWSJ_WIDGET1', name, groupCode: 'onePic', order: 1, component: widget('AreaWidget') },
    { code: 'LWSJ_WIDGET2', name, groupCode: 'mine', order: 1, component: widget('MineWidget') },
  ],
})
