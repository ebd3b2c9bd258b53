/*
 * Lists the module's addresses with their names, titles and screens. Five list routes share the
 * `ReportList` screen and differ in the `code` they pass to it as a prop. Kinds 3 to 5 have one
 * form route for new and stored reports, while 1 and 2 have separate ones for creating, correcting
 * and viewing.
 */
import type { RouteRecordRaw } from 'vue-router'
import { route, screens, withProps } from '@/common/router/route'
import type { ReportCode } from '@/modules/inspection/shared/reports'

/**
 * The import sits in a function, so the screens needn't load together with this table.
 */
const screen = screens(() => import('./screens'))

/** The reports of all kinds share one list. */
const listOf = (code: ReportCode, row: RouteRecordRaw) => withProps({ code }, row)
const list = screen('ReportList')

/**
 * `lists/targets.ts` and the launcher entry in `index.ts` write these paths out as text, so a
 * renamed path has to change there too.
 */
export const routes = [
  route('/specialReport/index', 'specialReport-index', '主页', screen('ReportHome')),
  listOf('5', route('/downholePerson/index', 'downholePerson-index', '井下人员列表', list)),
  route('/downholePerson/edit', 'downholePerson-edit', '井下人员新增', screen('UndergroundReport')),
  withProps(
    { departmentLabel: '区队班组：' },
    route('/downholePerson/personDetail', 'downholePerson-personDetail', '井下人员情况', screen('PersonScreen')),
  ),
  listOf('2', route('/specReportFireDevice/index', 'specReportFireDevice-index', '火工品领销列表', list)),
  route('/specReportFireDevice/edit', 'specReportFireDevice-edit', '火工品领销查看', screen('BlastingEdit')),
  route('/specReportFireDevice/new', 'specReportFireDevice-new', '火工品领销新增', screen('BlastingNew')),
  route('/specReportFireDevice/detail', 'specReportFireDevice-detail', '火工品领销详情', screen('BlastingDetail')),
  route('/specReportFireDevice/put', 'specReportFireDevice-put', '火工品领销修改', screen('BlastingPut')),
  listOf('1', route('/specReportDig/index', 'specReportDig-index', '采掘情况列表', list)),
  route('/specReportDig/edit', 'specReportDig-edit', '采掘情况新增', screen('DigEdit')),
  route('/specReportDig/put', 'specReportDig-put', '采掘情况修改', screen('DigPut')),
  route('/specReportDig/detail', 'specReportDig-detail', '采掘情况详情', screen('DigDetail')),
  listOf('3', route('/specReportEmploy/index', 'specReportEmploy-index', '用工情况列表', list)),
  route('/specReportEmploy/edit', 'specReportEmploy-edit', '用工情况新增', screen('EmploymentReport')),
  listOf('4', route('/specReportElecConsume/index', 'specReportElecConsume-index', '用电情况列表', list)),
  route('/specReportElecConsume/edit', 'specReportElecConsume-edit', '用电情况新增', screen('ElectricityReport')),
]
