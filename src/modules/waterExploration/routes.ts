/*
 * Lists the addresses under `/ts/` and ties each to its title and to the screen that is shown
 * there. The screens are named by strings and looked up in one of two modules that are imported on
 * demand, so a name here has to match an export there. Other code of the module goes to these
 * addresses by their literal text, and the lists and their search forms recognise each other by
 * it.
 */
import { route, screens } from '@/common/router/route'

/**
 * The import stands inside a function, so reading this table loads no screen. One static import of
 * a screen here would pull it, and what it imports, into whatever loads the routes. The work faces
 * and the account detail come from here too, though their addresses lie under `/ts/survey/`: they
 * don't need the map.
 */
const screen = screens(() => import('./screens'))
/** What draws the map loads with the map alone. */
const mapScreen = screens(() => import('./survey'))

/**
 * The spelling of a path counts as it stands. `handOver.ts` uses `/ts/drillSearch`,
 * `/ts/abnormalSearch` and `/ts/geophyscialSearch` as keys and compares them with the start of the
 * address in the history; `inAddress.ts` does the like with `/ts/acceptance` and
 * `/ts/tunnelingReport`. Who changes one of them here has to change it there, or the words of a
 * search no longer reach their list. Only `explorationDetail` takes its id as a part of the path.
 */
export const tanshuiRoutes = [
  route('/ts/home', 'tanshuiCenter-index', '探水管理', screen('ExplorationHome')),

  route('/ts/videoListDetailNew', 'videoListDetailNew', '视频详情', screen('LatestVideos')),
  route('/ts/video', 'video', '探水视频列表', screen('VideoTree')),
  route('/ts/videoListDetail', 'videoListDetail', '探水视频详情', screen('VideoHistory')),

  route('/ts/geophysical', 'geophysical', '物探报告', screen('GeophysicalReports')),
  route('/ts/geophyscialSearch', 'geophyscialSearch', '物探报告搜索', screen('GeophysicalSearch')),
  route('/ts/geophyscialDetail', 'geophyscialDetail', '物探报告详情', screen('GeophysicalDetail')),

  route('/ts/designPdf', 'designPdf', '查看PDF', screen('DesignPdf')),
  route('/ts/design', 'design', '探水设计列表', screen('DesignList')),
  route('/ts/designSearch', 'designSearch', '探水设计查询', screen('DesignSearch')),
  route('/ts/designDetail', 'designDetail', '探水设计查询', screen('DesignDetail')),
  route('/ts/designSearchResult', 'designSearchResult', '探水设计查询结果', screen('DesignResults')),
  route('/ts/designChangedetail', 'designChangedetail', '设计变更历史详情', screen('DesignChange')),
  route('/ts/designChangeHostoryList', 'designChangeHostoryList', '设计变更历史列表', screen('DesignChanges')),

  route('/ts/plan', 'plan', '探水计划', screen('PlanList')),
  route('/ts/planDetail', 'planDetail', '探水计划详情', screen('PlanDetail')),
  route('/ts/planSearch', 'planSearch', '探水计划查询', screen('PlanSearch')),
  route('/ts/planSearchResult', 'planSearchResult', '探水计划查询结果', screen('PlanSearchResults')),
  route('/ts/planNotice', 'planNotice', '停止掘进/探放水通知单', screen('PlanNotice')),

  route('/ts/acceptance', 'acceptance', '探水验收', screen('AcceptanceList')),
  route('/ts/acceptanceSearch', 'acceptanceSearch', '探水验收查询', screen('AcceptanceSearch')),
  route('/ts/holeDetails', 'holeDetails', '孔详情', screen('HoleList')),
  route('/ts/holeInfo', 'holeInfo', '孔详情页面', screen('HoleInfo')),
  route('/ts/checkAccpetDetail', 'checkAccpetDetail', '验收详细', screen('AcceptanceDetail')),

  route('/ts/drill', 'drill', '探水分析列表', screen('AnalysisList')),
  route('/ts/drillDetail', 'drillDetail', '探水分析详情', screen('AnalysisDetail')),
  route('/ts/drillVideo', 'drillVideo', '探水分析视频', screen('AnalysisVideo')),
  route('/ts/drillSearch', 'drillSearch', '探水分析查询', screen('AnalysisSearch')),

  route('/ts/exploration', 'exploration', '探水台账列表', screen('ExplorationList')),
  route('/ts/explorationView', 'explorationView', '探水台账附件', screen('ExplorationView')),
  route('/ts/explorationDetail/:id', 'explorationDetail', '探水台账详情', screen('ExplorationDetail')),
  route('/ts/explorationVideoList', 'explorationVideoList', '探水台账视频', screen('LedgerVideos')),
  route('/ts/explorationSearch', 'explorationSearch', '探水台账查询', screen('ExplorationSearch')),
  route('/ts/explorationSearchResult', 'explorationSearchResult', '探水台账查询结果', screen('ExplorationResults')),

  route('/ts/tunnelingReport', 'tunnelingReport', '掘进汇报列表', screen('TunnelingReport')),
  route('/ts/tunnelingSearch', 'tunnelingSearch', '掘进汇报搜索', screen('TunnelingSearch')),
  route('/ts/tunnelingReportDetails', 'tunnelingReportDetails', '掘进汇报详情', screen('TunnelingReportDetails')),

  route('/ts/info', 'info', '探水报表', screen('DrillingReport')),

  route('/ts/abnormal', 'abnormal', '异常查询', screen('AbnormalityList')),
  route('/ts/abnormalSearch', 'abnormalSearch', '异常查询搜索', screen('AbnormalitySearch')),
  route('/ts/abnormalDetail', 'abnormalDetail', '异常查询详情', screen('AbnormalityDetail')),

  route('/ts/alarm', 'alarm', '警告信息', screen('CentreWarnings')),
  route('/ts/normal', 'normal', '常规信息', screen('GeneralMessages')),

  route('/ts/warnInfoIndex', 'warnInfoIndex', '警告消息首页', screen('CurrentWarnings')),
  route('/ts/historyInfo', 'historyInfo', '历史警告消息', screen('WarningHistory')),
  route('/ts/historyInfoSearch', 'historyInfoSearch', '历史警告消息搜索', screen('HistorySearch')),

  route('/ts/survey/gis', 'gisIndex', '探水概况gis', mapScreen('SurveyMap')),
  route('/ts/survey/gis-search', 'gisSearch', '探水概况gis搜索', screen('WorkFaces')),
  route('/ts/survey/gisDetail', 'gisDetail', '探水概况gis详情', screen('AccountDetail')),
]
