import { defineModule } from '@/common/config/module'
import { screens } from '@/common/router/route'
import { centerPeople } from './module'

/** Who is underground: so far in one mine, on its overview. */
export default defineModule(centerPeople, {
  widgetConfigs: [
    {
      code: 'PEOPLE_LOCATION_MINE_WIDGET',
      name: '井下人员情况',
      groupCode: 'mine',
      order: 3,
      component: screens(() => import('./widgets'))('MineWidget'),
    },
  ],
})
