import { defineModule } from '@/common/config/module'
import { hosts, minePeople } from './module'
import { routes } from './routes'

/** Who is underground in one mine, where, and since when. */
export default defineModule(minePeople, {
  apiHostConfig: hosts,
  routerConfigs: routes,
  launcherConfigs: [
    {
      code: 'PEOPLE_LAUNCHER',
      name: '人员定位',
      order: 1,
      icon: 'location',
      routerPath: '/people/index',
      groupCode: 'monitoringAndControl',
    },
  ],
})
