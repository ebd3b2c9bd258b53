/*
 * Gives the screens of the key equipment module their paths, route names and titles.
 */
import { route, screens } from '@/common/router/route'

/**
 * The import is handed over as a function, so loading this file doesn't load the screens by
 * itself.
 */
const screen = screens(() => import('./screens'))

/**
 * The first path is also the `routerPath` of the launcher entry in `index.ts`, so the two have to
 * change together.
 */
export const keyEquipmentRoutes = [
  route(
    '/keyEquipment/KeyEquipmentBusinessSystem',
    'KeyEquipmentBusinessSystem',
    '重大设备业务系统',
    screen('BusinessSystems'),
  ),
  route(
    '/keyEquipment/KeyEquipmentRealTimeMonitor',
    'KeyEquipmentRealTimeMonitor',
    '设备实时监测列表',
    screen('DeviceList'),
  ),
  route('/keyEquipment/RealTimeMonitoring', 'RealTimeMonitoring', '实时监测', screen('LiveValues')),
  route('/keyEquipment/HistoryDetails', 'HistoryDetails', '历史详情', screen('TagHistory')),
  route('/keyEquipment/KeyEquipmentMain', 'KeyEquipmentMain', '重大设备监测主页', screen('MineOverview')),
  route(
    '/keyEquipment/ConnectingCoalOnlineState',
    'ConnectingCoalOnlineState',
    '接入煤矿在线状态',
    screen('OnlineState'),
  ),
  route('/keyEquipment/RealTimeAlarmList', 'RealTimeAlarmList', '实时报警列表', screen('AlarmList')),
]
