import { defineModule } from '@/common/config/module'
import { screens } from '@/common/router/route'
import { centerPeople, hosts } from './module'
import { routes } from './routes'

const widget = screens(() => import('./widgets'))
const name = '井下人员情况'

/** Who is underground in the mines of a region: how many, how many more than allowed, and under whose lead. */
export default defineModule(centerPeople, {
  apiHostConfig: hosts,
  routerConfigs: routes,
  launcherConfigs: [
    {
      code: 'PEOPLE_LOCATION_LAUNCHER',
      name: '人员定位',
      order: 2,
      icon: 'location',
      routerPath: '/peopleLocationNew/index',
      groupCode: 'monitoringAndControl',
    },
  ],
  widgetConfigs: [
    { code: 'PEOPLE_LOCATION_WIDGET', name, groupCode: 'onePic', order: 4, component: widget('IndexWidget') },
    { code: 'PEOPLE_LOCATION_MINE_WIDGET', name, groupCode: 'mine', order: 3, component: widget('MineWidget') },
  ],
})
