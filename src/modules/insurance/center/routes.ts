/*
 * Lists the pages under /zarov, in blocks for orders, hidden dangers, experts, accidents, policies
 * and claims. An entry joins a path, a key of its own, a Chinese title and a screen that is looked
 * up by name. Many subjects have both a tabIndex and an index path: the insurer's home tiles
 * mostly lead to the first, those of firms and experts to the second.
 */
import { route, screens } from '@/common/router/route'

/**
 * The import stands inside a function, so this line alone does not load the screens. The names
 * used below are those under which ./screens exports its components, such as OrderTabs, not file
 * paths.
 */
const screen = screens(() => import('./screens'))

/**
 * Paths are repeated as plain strings in widget/tiles.ts and widget/counters.ts, some with a query
 * behind them, so a path changed here must be changed there too. They can't be derived from one
 * another: the detail of a claim lies under ClaimsList, while its list, search and statistics lie
 * under ClaimsInfo. Titles may repeat, as for the tabs and the list of orders, but no two entries
 * share their second string.
 */
export const zarovRouterConfigs = [
  route('/zarov/orderList/tabIndex', 'index', '事故预防服务', screen('OrderTabs')),
  route('/zarov/orderList/index', 'orderList', '事故预防服务', screen('OrderList')),
  route('/zarov/orderList/detail', 'orderDetail', '事故预防服务详情', screen('OrderScreen')),
  route('/zarov/orderList/statics', 'serviceStaticsChart', '事故预防服务统计', screen('ServiceStatistics')),
  route('/zarov/orderList/search', 'orderSearch', '事故预防服务搜索', screen('OrderSearch')),
  route('/zarov/orderList/add', 'addOrder', '添加订单', screen('AddOrder')),

  route('/zarov/RiskDiagnosis/index', 'RiskDiagnosis', '风险隐患', screen('RiskList')),
  route('/zarov/RiskDiagnosis/tabIndex', 'RiskDiagnosisTab', '隐患统计', screen('RiskTabs')),
  route('/zarov/RiskDiagnosis/detail', 'RiskDiagnoseDetail', '风险隐患详情', screen('RiskDetail')),
  route('/zarov/ExpertDiagnose/index', 'ExpertDiagnose', '现场诊断', screen('DangerCounts')),
  route('/zarov/ExpertDiagnose/add', 'addExpertDiagnose', '添加现场诊断', screen('AddDanger')),
  route('/zarov/ExpertDiagnose/report', 'ExpertDiagnoseReport', '现场诊断(运行报告)', screen('DangerReport')),
  route('/zarov/ExpertDiagnose/search', 'ExpertDiagnoseSearch', '现场诊断搜索', screen('DangerCountSearch')),
  route('/zarov/MineDiagnose/index', 'MineDiagnoseList', '煤矿现场诊断列表', screen('MineDangers')),
  route(
    '/zarov/MineDiagnose/MineRectificationDetail',
    'MineRectificationDetail',
    '煤矿整改详情',
    screen('RectificationDetail'),
  ),
  route('/zarov/MineDiagnose/detail', 'MineDiagnoseDetail', '煤矿现场诊断详情', screen('DangerDetail')),
  route('/zarov/MineDiagnose/static', 'RiskStatics', '风险隐患统计', screen('RiskStatistics')),
  route('/zarov/MineDiagnose/search', 'MineDiagnoseSearch', '风险隐患搜索', screen('DangerSearch')),

  route('/zarov/ExpertFile/static', 'ExpertStaticChart', '专家统计', screen('ExpertStatistics')),
  route('/zarov/ExpertFile/tabIndex', 'ExpertFileTab', '专家档案', screen('ExpertTabs')),
  route('/zarov/ExpertFile/index', 'ExpertFile', '专家档案', screen('ExpertList')),
  route('/zarov/ExpertFile/detail', 'ExpertDetail', '专家档案详情', screen('ExpertDetail')),
  route('/zarov/ExpertFile/search', 'ExpertSearch', '专家搜索', screen('ExpertSearch')),

  route('/zarov/AccidentInfo/index', 'AccidentInfo', '事故信息', screen('AccidentList')),
  route('/zarov/AccidentInfo/detail', 'AccidentDetail', '事故详情', screen('AccidentDetail')),
  route('/zarov/AccidentInfo/search', 'AccidentSearch', '事故搜索', screen('AccidentSearch')),
  route('/zarov/AccidentInfo/PersonnelLocation', 'PersonnelLocation', '人员定位', screen('PersonnelLocation')),

  route('/zarov/PolicyInfo/tabIndex', 'policyTab', '保单信息', screen('PolicyTabs')),
  route('/zarov/PolicyInfo/index', 'PolicyList', '保单信息', screen('PolicyList')),
  route('/zarov/PolicyInfo/detail', 'PolicyDetail', '保单详情', screen('PolicyDetail')),
  route('/zarov/PolicyInfo/PolicySearch', 'PolicySearch', '保单搜索', screen('PolicySearch')),
  route('/zarov/PolicyInfo/static', 'PolicyStaticsChart', '保单统计', screen('PolicyStatistics')),
  route('/zarov/CoInsuranceDetail/detail', 'CoInsuranceDetail', '共保体详情', screen('CoInsuranceDetail')),

  route('/zarov/ClaimsInfo/tabIndex', 'claimsTab', '理赔信息', screen('ClaimsTabs')),
  route('/zarov/ClaimsInfo/index', 'ClaimsList', '理赔信息', screen('ClaimsList')),
  route('/zarov/ClaimsList/detail', 'ClaimsDetail', '理赔详情', screen('ClaimsDetail')),
  route('/zarov/ClaimsInfo/ClaimsSearch', 'ClaimsSearch', '理赔搜索', screen('ClaimsSearch')),
  route('/zarov/ClaimsInfo/static', 'claimsStatic', '理赔统计', screen('ClaimsStatistics')),
]
