/*
 * Maps five paths to screens behind one dynamic import. `AreaPage` serves two of them: the path
 * ending in xian passes `isCounty` as true, and the one ending in index passes nothing.
 */
import { route, screens, withProps } from '@/common/router/route'

/**
 * The names given to this are exports of `./screens`.
 */
const screen = screens(() => import('./screens'))

export const routes = [
  route('/alarmCenterCenter/home', 'alarmCenterCenterHome', '报警中心首页', screen('AlarmEntry')),
  route('/alarmCenterCenter/index', 'alarmCenterCenterIndex', '报警中心首页', screen('AreaPage')),
  withProps(
    { isCounty: true },
    route('/alarmCenterCenter/xian', 'alarmCenterCenterXian', '报警中心首页-县', screen('AreaPage')),
  ),
  route('/alarmCenterCenter/searchCenter', 'alarmCenterCenterSearchCenter', '报警中心筛选', screen('RegionSearch')),
  route('/alarmCenterCenter/alarmMineList', 'alarmCenterCenterAlarmMineList', '报警明细(矿)', screen('RegionResults')),
]
