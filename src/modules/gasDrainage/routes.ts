/*
 * Lists the routes of the gas drainage module, each with its path, name, title and screen. Screens
 * come from two dynamic imports, one for the map and one for the rest. Several screens serve more
 * than one route, and the kind handed over with withProps tells these routes apart. Other files
 * write some of the paths out again, so a path can't be changed here alone.
 */
import { route, screens, withProps } from '@/common/router/route'

/**
 * The import stands inside a function, so listing the routes doesn't load the screens by itself.
 */
const screen = screens(() => import('./screens'))
/** What draws the map loads with the map alone. */
const mapScreen = screens(() => import('./overview'))

/**
 * Each of the two is shared by three routes: the list, the details and the approval. Changes of a
 * design or a measure have kinds of their own, written at their routes.
 */
const [design, measure] = [{ kind: 'design' }, { kind: 'measure' }]

/**
 * The details paths of designs and measures must stay equal to those in roadway/kinds.ts, and the
 * record details path to the one that the test of the record list expects. TunnelList,
 * TunnelDetail, DesignApproval and TaskPlanApproval each stand here more than once, so a change to
 * one of them shows under several titles.
 */
export const gasRouterConfigs = [
  route('/gasManage/index', 'gasManageIndex', '瓦斯管理', screen('GasHome')),
  route('/gasCondition/index', 'gasConditionIndex', '瓦斯概况', mapScreen('GasOverview')),

  withProps(design, route('/drillManage/index', 'drillManageIndex', '钻孔设计', screen('TunnelList'))),
  withProps(design, route('/drillManage/details', 'drillManageDetails', '钻孔设计详情', screen('TunnelDetail'))),
  withProps(
    measure,
    route('/constructionMeasures/index', 'constructionMeasuresIndex', '施工措施', screen('TunnelList')),
  ),
  withProps(
    measure,
    route('/constructionMeasures/details', 'constructionMeasuresDetails', '施工措施详情', screen('TunnelDetail')),
  ),

  route('/drillTask/index', 'drillTaskIndex', '钻孔任务', screen('TaskList')),
  route('/drillTask/details', 'drillTaskDetails', '钻孔任务详情', screen('TaskDetail')),
  route('/holeCheck/index', 'holeCheckIndex', '钻孔验收', screen('AcceptanceList')),
  route('/holeCheck/details', 'holeCheckDetails', '钻孔验收详情', screen('AcceptanceDetail')),
  route('/constructionRecord/index', 'constructionRecordIndex', '钻孔施工记录', screen('RecordList')),
  route('/constructionRecord/details', 'constructionRecordDetails', '钻孔施工记录详情', screen('RecordDetail')),
  route('/patrolManage/index', 'patrolManageIndex', '巡检管理', screen('PatrolList')),
  route('/patrolManage/details', 'patrolManageDetails', '巡检管理详情', screen('PatrolDetail')),
  route('/drillAccount/index', 'drillAccountIndex', '钻孔台账', screen('LedgerList')),
  route('/drillAccount/details', 'drillAccountDetails', '钻孔台账详情', screen('LedgerDetail')),
  route('/jobPlan/index', 'jobPlan', '防治目标', screen('TargetList')),
  route('/jobPlan/details', 'jobPlanDetails', '防治目标详情', screen('TargetDetail')),
  route('/dailyPaper/index', 'dailyPaper', '测定日报', screen('DailyReports')),
  route('/messageCenter/index', 'messageCenterIndex', '消息中心', screen('MessageCenter')),

  // Only messages and notifications lead to them.
  route('/ts/holeCheckMessage', 'holeCheckMessageIndex', '钻孔验收审批', screen('AcceptanceApproval')),
  withProps(
    { kind: 'measureChange' },
    route('/ts/constrAlertMessage', 'constrAlertMessage', '施工措施变更审批', screen('DesignApproval')),
  ),
  withProps(measure, route('/ts/constrMessage', 'constrMessage', '施工措施审批', screen('DesignApproval'))),
  withProps(design, route('/ts/drillMessage', 'approvalManageDesign', '钻孔设计审批', screen('DesignApproval'))),
  withProps(
    { kind: 'designChange' },
    route('/ts/drillAlertMessage', 'drillAlertMessage', '钻孔设计变更审批', screen('DesignApproval')),
  ),
  withProps(
    { kind: 'plan' },
    route('/ts/taskPlanMessage', 'taskPlanMessage', '任务计划审批', screen('TaskPlanApproval')),
  ),
  withProps(
    { kind: 'planChange' },
    route('/ts/taskPlanAlterMessage', 'taskPlanAlterMessage', '任务计划变更审批', screen('TaskPlanApproval')),
  ),

  route('/pdfView/index', 'pdfView', '文件预览', screen('FileView')),
  route('/reportView/index', 'reportView', '报表预览', screen('ReportView')),
]
