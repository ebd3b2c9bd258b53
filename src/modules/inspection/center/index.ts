/*
 * Registers the authority's inspections with the app: routes, dictionaries, widgets and a section
 * of the home. The dictionaries are imported only once their loader is called.
 */
import { defineModule } from '@/common/config/module'
import { screens } from '@/common/router/route'
import { centerInspection, hosts } from './module'
import { officeRoutes } from './office/routes'
import { home, routes } from './routes'

/**
 * Both widgets spread this record, so they share name, order and component and differ only in
 * `code` and `groupCode`.
 */
const widget = { name: '执法检查隐患数', order: 6, component: screens(() => import('./widgets'))('DangerWidget') }

/** Inspections by the authority: planned, approved, and made from schemes. */
export default defineModule(centerInspection, {
  apiHostConfig: hosts,
  routerConfigs: [...routes, ...officeRoutes],
  dictLoaders: [(owner) => import('./dictionaries').then(({ loadDictionaries }) => loadDictionaries(owner))],
  widgetConfigs: [
    { ...widget, code: 'SLENC_INDEX_WIDGET', groupCode: 'onePic' },
    { ...widget, code: 'SLENC_MINE_WIDGET', groupCode: 'mine' },
  ],
  homeWidgetConfigs: [{ code: 'HOME_WIDGET_SLEN', name: '执法检查', order: 0, component: home }],
})
