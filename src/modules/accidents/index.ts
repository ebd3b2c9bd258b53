/*
 * Registers the accident routes, a launcher entry and the widgets under the handle from `module`.
 * The dictionary sits behind its own dynamic import, so its code is fetched only when the loader
 * runs with the owner.
 */
import { defineModule } from '@/common/config/module'
import { screens } from '@/common/router/route'
import { accidents, hosts } from './module'
import { accidentRoutes } from './routes'

/**
 * One component serves both widget entries, which differ only in code, group and order.
 */
const component = screens(() => import('./widgets'))('YearWidget')
const name = '本年事故数'

/** The accidents of a region's mines: counted, and one by one. */
export default defineModule(accidents, {
  apiHostConfig: hosts,
  routerConfigs: accidentRoutes,
  launcherConfigs: [
    {
      code: 'ACCIDENT_MINE_LAUNCHER',
      name: '事故信息',
      order: 3,
      icon: 'ic_fw_sgxx1',
      routerPath: '/accidentNew/index',
      groupCode: 'mine',
    },
  ],
  widgetConfigs: [
    { code: 'ACCIDENT_INFO_WIDGET', name, groupCode: 'onePic', order: 2, component },
    { code: 'ACCIDENT_MINE_WIDGET', name, groupCode: 'mine', order: 4, component },
  ],
  dictLoaders: [(owner) => import('./dictionaries').then(({ accidentDict }) => accidentDict(owner))],
})
