/*
 * Lists the module's screens by path, name and title. Each screen is picked by its export name
 * from one shared import, so the names here have to match those in ./screens.
 */
import { route, screens } from '@/common/router/route'

/**
 * The import stands inside a function, so that building the list doesn't load the screens by
 * itself.
 */
const screen = screens(() => import('./screens'))

export const home = screen('SlencHome')

export const routes = [
  route('/slenc/home', 'SlencHome', '执法检查首页', home),
  route('/slenc/inspectionPlan/index', 'inspectionPlanIndex', '计划检查列表', screen('PlanList')),
  route('/slenc/inspectionPlan/plan', 'inspectionPlan', '现场检查方案', screen('SchemeView')),
  route('/slenc/inspectionPlan/planList', 'inspectionPlanList', '现场方案列表', screen('SchemeList')),
  route('/slenc/inspectionPlan/approvalList', 'inspectionApprovalList', '计划列表已审批待审批', screen('ApprovalList')),
  route('/slenc/inspectionPlan/add', 'inspectionPlanAdd', '新增检查计划', screen('PlanEditor')),
  route('/slenc/inspectionPlan/approvalDetails', 'ApprovalDetails', '计划审批详情', screen('ApprovalDetails')),
  route('/slenc/numberSetting/index', 'slencNumberSettingIndex', '文书编号配置', screen('NumberSetting')),
]
