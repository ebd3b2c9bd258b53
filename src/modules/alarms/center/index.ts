/*
 * Registers the region's alarms with their hosts, routes, one launcher and two widgets. The
 * launcher repeats the home path from the routes as text, so a change there has to be made here
 * too.
 */
import { defineModule } from '@/common/config/module'
import { screens } from '@/common/router/route'
import { centerAlarms, hosts } from './module'
import { routes } from './routes'

const widget = screens(() => import('./widgets'))
/**
 * Shared by both widgets, which differ by their code and group.
 */
const name = '安全监控报警情况'

/** The alarms of a region, from its areas down to single mines. */
export default defineModule(centerAlarms, {
  apiHostConfig: hosts,
  routerConfigs: routes,
  launcherConfigs: [
    {
      code: 'ALARM_CENTER_LAUNCHER',
      name: '报警中心',
      order: 4,
      icon: 'bell',
      routerPath: '/alarmCenterCenter/home',
      groupCode: 'monitoringAndControl',
    },
  ],
  widgetConfigs: [
    { code: 'ALARM_CENTER_INDEX_WIDGET', name, groupCode: 'onePic', order: 3, component: widget('IndexWidget') },
    { code: 'ALARM_CENTER_MINE_WIDGET', name, groupCode: 'mine', order: 2, component: widget('MineWidget') },
  ],
})
