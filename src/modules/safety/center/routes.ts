/*
 * Maps the region's paths to screens for the module's definition to register.
 */
import { route, screens } from '@/common/router/route'

/**
 * The dynamic import is wrapped in a function, so reading this list doesn't yet load the screens.
 */
const screen = screens(() => import('./screens'))

/**
 * The launcher entry repeats `/safeMonitor/Index` as its `routerPath`, so the two must change
 * together.
 */
export const routes = [
  route('/safeMonitor/Index', 'safeMonitor-index', '安全监控主页', screen('RegionSafety')),
  route('/safeMonitor/list', 'safeMonitorList', '安全监控列表', screen('MineList')),
  route('/safeMonitor/mineDetail', 'safeMonitorMineDetail', '安全监控煤矿详情', screen('MineDetail')),
  route(
    '/safeMonitor/mineSearchResult',
    'safeMonitorMineSearchResult',
    '安全监控煤矿查询详情',
    screen('SensorResults'),
  ),
  route('/safeMonitor/allSensorList', 'safeMonitorAllSensorList', '安全监控煤矿传感器列表', screen('AllSensors')),
  route('/safeMonitor/chart', 'safeMonitorChart', '安全监控煤矿传感器曲线', screen('SensorChart')),
  route('/safeMonitor/Search', 'safeMonitorSearch', '安全监控煤矿传感器查询', screen('SensorSearch')),
  route('/alarmCenterMine/mine', 'alarmCenterMine-mine', '报警中心', screen('MineAlarms')),
]
