/*
 * Builds the list of routes for the office screens: sign-in, leave and attendance, daily reports,
 * statistics and personnel files. Each `route` call takes a path, a route name, a Chinese title
 * and a screen. `withProps` wraps a route to give its screen fixed props, which lets
 * `ReportTables` serve three paths that differ in `kind`: underground, blasting and digging. Paths
 * and names are plain strings that other code can repeat, such as `/slenc/signIn/index`, which is
 * also the `homePath` of the place choice. Keep their spelling, for instance `slencSignInmMap`,
 * unless every use changes with it.
 */
import { route, screens, withProps } from '@/common/router/route'

/**
 * The import sits inside a function, so loading the route list doesn't by itself load the screens
 * module. Each call below passes the name of one screen as a string, and the same name may be used
 * again, as with `ReportTables`. A renamed screen needs its new name here as well, since a string
 * isn't an import binding that an editor's rename is sure to follow.
 */
const screen = screens(() => import('./screens'))

/** The office of the inspectors: where they work, when they are away, and what their groups have done. */
export const officeRoutes = [
  route('/slenc/signIn/index', 'slencSignInIndex', '签到首页', screen('SignInHome')),
  withProps(
    { homePath: '/slenc/signIn/index' },
    route('/slenc/signIn/map', 'slencSignInmMap', '签到地点微调', screen('PlaceChoice')),
  ),
  route('/slenc/signIn/Add', 'slencSignInAdd', '签到添加', screen('SignInForm')),
  route('/slenc/signIn/statistics', 'slencSignInStatistics', '签到统计', screen('SignInStatistics')),
  route('/slenc/attence/Application', 'slencAttenceApplication', '考勤申请', screen('LeaveHub')),
  route('/slenc/attence/applicationDetail', 'slencAttenceApplicationDetail', '请假申请', screen('LeaveForm')),
  route('/slenc/attence/applicationList', 'slencAttenceApplicationList', '我发起的', screen('OwnLeave')),
  route('/slenc/approve/index', 'slencapproveIndex', '考勤审核', screen('LeaveApprovals')),
  route('/slenc/approve/detail', 'slencapproveDetail', '请假详情', screen('LeaveDetail')),
  route('/slenc/attence/statistic', 'slencAttencestatistic', '考勤统计', screen('AttendanceStatistics')),
  route(
    '/slenc/attence/statisticMonthInfo',
    'slencAttenceStatisticMonthInfo',
    '考勤月统计明细',
    screen('CategoryPersons'),
  ),
  route('/slenc/attence/attenceMonthItem', 'slencAttenceMonthItem', '考勤月历', screen('PersonMonth')),
  route('/slenc/attence/attenceList', 'slencAttenceaAttenceList', '考勤明细', screen('DayAttendance')),
  route('/slenc/daily/normalDaily', 'slencDailyNormalDaily', '日报管理', screen('GroupDay')),
  route('/slenc/daily/attence', 'slencDailyAttence', '考勤情况', screen('GroupAttendance')),
  route('/slenc/daily/leader', 'slencDailyLeader', '领导带班情况', screen('LeaderOnDuty')),
  withProps(
    { kind: 'underground' },
    route('/slenc/daily/person', 'slencDailyPerson', '井下人员情况', screen('ReportTables')),
  ),
  withProps({ kind: 'blasting' }, route('/slenc/daily/tnt', 'slencDailyTnt', '火工品使用情况', screen('ReportTables'))),
  withProps(
    { kind: 'digging' },
    route('/slenc/daily/digging', 'slencDailyDigging', '采掘情况', screen('ReportTables')),
  ),
  route('/slenc/daily/extantList', 'slencDailyExtantList', '现存问题清单', screen('ProblemList')),
  route('/slenc/daily/pdf', 'slencDailyPdf', 'pdf预览', screen('DayReportPdf')),
  route('/slenc/daily/leaderDaily', 'slencDailyLeaderDaily', '日报管理局领导', screen('AllGroups')),
  route(
    '/slenc/daily/leaderStatisticDetail',
    'slencDailyLeaderStatisticDetail',
    '日报统计详情局领导',
    screen('GroupVisits'),
  ),
  route('/slenc/slencStatistics/index', 'slencSlencStatistics', '执法检查综合统计', screen('EnforcementStatistics')),
  route(
    '/slenc/specialReportStatistics/index',
    'specialReportStatisticsIndex',
    '专项汇报统计',
    screen('ReportStatistics'),
  ),
  route('/slenc/specialReportStatistics/list', 'specialReportStatisticsList', '专项汇报列表', screen('CountyMines')),
  route(
    '/slenc/specialReportStatistics/detail',
    'specialReportStatisticsDetail',
    '专项汇报列表详情',
    screen('MineReports'),
  ),
  route('/slenc/personnelFiles/index', 'slencPersonnelFilesIndex', '个人档案列表', screen('PersonnelList')),
  route('/slenc/personnelFiles/detail', 'slencPersonnelFilesDetail', '个人档案详情', screen('PersonnelFile')),
  route('/slenc/personnelFiles/add', 'slencPersonnelFilesAdd', '个人档案列表新增', screen('PersonnelEditor')),
  route('/slenc/personnelFiles/groupFiles', 'slencPersonnelFilesGroupFiles', '小组档案列表', screen('GroupList')),
  route(
    '/slenc/personnelFiles/groupFilesDetail',
    'slencPersonnelFilesGroupFilesDetail',
    '小组档案详情',
    screen('GroupPortrait'),
  ),
]
