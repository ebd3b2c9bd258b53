/*
 * Ties the addresses of the module to its screens. Other code opens them by these exact paths,
 * among them screenOf, which picks one by the class of the sensor and whether the alarm still
 * waits.
 */
import { route, screens, withProps } from '@/common/router/route'

/**
 * The import stands in a function, so the screens are loaded when that is called, not along with
 * this list.
 */
const screen = screens(() => import('./screens'))

/**
 * One screen serves two kinds of sensor: classes 1 and 9 lead to the WarningPageOne paths, which
 * get this prop, and class 0 to the WarningPageTwo paths, which don't.
 */
const analogue = { analogue: true }

export const routes = [
  route('/alarmCenter/mine', 'alarmCenter-mine', '报警中心', screen('AlarmHome')),
  route('/alarmCenter/mineSearchCenter', 'alarmCenterSearchCenter', '报警中心筛选', screen('MineSearch')),
  route('/alarmCenter/alarmMineList', 'alarmCenterAlarmMineList', '报警明细(筛选)', screen('MineResults')),
  route('/alarmCenter/warningBatchList', 'alarmCenterWarningBatchList', '报警明细(筛选)', screen('BatchList')),
  route('/alarmCenter/WarningBatch', 'alarmCenter-WarningBatch', '批量报警提交', screen('BatchForm')),
  withProps(
    analogue,
    route('/alarmCenter/WarningPageOne', 'alarmCenter-WarningPageOne', '报警推送', screen('AlarmDisposal')),
  ),
  route('/alarmCenter/WarningPageTwo', 'alarmCenter-WarningPageTwo', '开关量报警推送', screen('AlarmDisposal')),
  withProps(
    analogue,
    route('/alarmCenter/WarningPageOneDetail', 'alarmCenter-WarningPageOneDetail', '报警推送', screen('AlarmDetail')),
  ),
  route(
    '/alarmCenter/WarningPageTwoDetail',
    'alarmCenter-WarningPageTwoDetail',
    '开关量报警推送',
    screen('AlarmDetail'),
  ),
  route('/alarmCenter/WarningBatchDetail', 'alarmCenter-WarningBatchDetail', '开关量报警推送', screen('BatchDetail')),
  route('/mineAlarnCenter/todoPage', 'mineAlarnCenter-todoPage', '待办页面', screen('ReportedAlarm')),
  route('/mineAlarnCenter/todoDetail', 'mineAlarnCenter-todoDetail', '待办详情', screen('ReportedAlarm')),
  route('/mineAlarmCenter/Chart', 'mineAlarnCenter-Chart', '曲线', screen('AlarmCurve')),
  route('/platform/SystemTip', 'platform-SystemTip', '系统提示', screen('SystemTip')),
]
