/*
 * Lists the routes of the gas report, from its home through search and mine choice to the daily
 * report, with screens imported on demand.
 */
import { route, screens } from '@/common/router/route'

const screen = screens(() => import('./screens'))

export const runReportRoutes = [
  route('/runReport/Index', 'runReportIndex', '运行报告主页', screen('ReportHome')),
  route('/runReport/Search', 'runReportSearch', '运行报告搜索', screen('ReportSearch')),
  route('/runReport/SearchResult', 'runReportSearchResult', '搜索结果', screen('FoundMines')),
  route('/runReport/more', 'runReportMore', '查看多家煤矿', screen('SeveralMines')),
  route('/runReport/report', 'runReportReport', '动态日报表', screen('DayReport')),
]
