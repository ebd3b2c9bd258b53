import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const keyEquipmentRoutes = [
  route('/keyEquipment/KeyEquipmentMain', 'KeyEquipmentMain', '重大设备监测主页', screen('MineOverview')),
  route(
    '/keyEquipment/ConnectingCoalOnlineState',
    'ConnectingCoalOnlineState',
    '接入煤矿在线状态',
    screen('OnlineState'),
  ),
  route('/keyEquipment/RealTimeAlarmList', 'RealTimeAlarmList', '实时报警列表', screen('AlarmList')),
]
