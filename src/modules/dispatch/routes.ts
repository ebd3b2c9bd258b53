import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const heidengRoutes = [
  route('/hd/home', 'hd-home', '黑灯首页', screen('DispatchHome')),
  route('/hd/missingReport', 'missingReport', '漏报警', screen('MissingReport')),
  route('/hd/misreport', 'misreport', '误报警', screen('FalseAlarm')),
  route('/hd/management', 'management', '处置', screen('AlarmManagement')),
]
