/*
 * Ties the /hd paths to the screens of this module. The screens are looked up by export name in
 * ./screens, whose import stands in a function, so reading this table need not load them.
 */
import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const heidengRoutes = [
  route('/hd/home', 'hd-home', '黑灯首页', screen('DispatchHome')),
  route('/hd/missingReport', 'missingReport', '漏报警', screen('MissingReport')),
  route('/hd/misreport', 'misreport', '误报警', screen('FalseAlarm')),
  route('/hd/management', 'management', '处置', screen('AlarmManagement')),
  route('/hd/detail', 'detail', '详情页', screen('PointDetail')),
  route('/hd/disposalRecord', 'disposalRecord', '处置记录', screen('DisposalRecord')),
  route('/hd/quickDisposal', 'quickDisposal', '快处置', screen('QuickDisposal')),
]
