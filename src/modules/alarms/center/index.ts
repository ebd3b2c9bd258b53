import { defineModule } from '@/common/config/module'
import { screens } from '@/common/router/route'
import { centerAlarms } from './module'

/** The region's alarms: so far those of one mine on its overview. */
export default defineModule(centerAlarms, {
  widgetConfigs: [
    {
      code: 'ALARM_CENTER_MINE_WIDGET',
      name: '安全监控报警情况',
      groupCode: 'mine',
      order: 2,
      component: screens(() => import('./widgets'))('MineWidget'),
    },
  ],
})
