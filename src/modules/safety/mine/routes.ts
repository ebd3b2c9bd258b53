/*
 * Maps one mine's paths to screens, which are imported only on demand.
 */
import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

/**
 * The launcher entry and `openMine` both write out `/safe/index`, so a new path has to be set
 * there too.
 */
export const routes = [
  route('/safe/index', 'safe-Safe', '安全监测首页', screen('SafetyHome')),
  route('/safe/screenIndex', 'safe-screenIndex', '安全监测筛选页', screen('SensorResults')),
  route('/safe/Search', 'safe-search', '安全查询', screen('SensorSearch')),
  route('/safe/AllSensorList', 'safe-allsensorList', '安全列表', screen('AllSensors')),
  route('/safe/SafeMonitor', 'safe-safeMonitor', '安全监控', screen('SensorPage')),
  route('/safe/detail', 'safe-detail', '详情', screen('SensorDetail')),
  route('/safe/Chart', 'safe-Chart', '曲线', screen('SafetyCurve')),
]
