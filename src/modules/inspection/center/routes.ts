/*
 * Lists the routes of the inspection centre, each with its path, name, title and screen. Screens
 * are named by strings and come through one dynamic import. The five kinds of report share one
 * screen and are told apart by the `code` prop that `verification` adds to their routes; the
 * screen of a person's details gets its label as a prop in the same way.
 */
import type { RouteRecordRaw } from 'vue-router'
import { route, screens, withProps } from '@/common/router/route'
import type { ReportCode } from '@/modules/inspection/shared/reports'

/**
 * The import stands inside a function, so this line alone doesn't load the screens; that is left
 * to `screens`.
 */
const screen = screens(() => import('./screens'))

/**
 * Exported as well as used in the first route, so both places have the same screen.
 */
export const home = screen('SlencHome')

/** The reports of all kinds are read on one screen. */
const verification = (code: ReportCode, row: RouteRecordRaw) => withProps({ code }, row)
/**
 * Made once for the five report routes, which differ in path, name, title and `code`: digging has
 * '1' and person has '5'.
 */
const report = screen('Verification')

/**
 * Names must be unique, because Vue Router drops an earlier route when another with its name is
 * added. They are matched with their case, so 'ApprovalDetails' and 'specialPushfirerInfo' have to
 * be written just so when navigating. No path has parameters, so the order of the entries doesn't
 * decide which one matches.
 */
export const routes = [
  route('/slenc/home', 'SlencHome', '执法检查首页', home),
  route('/slenc/inspectionPlan/index', 'inspectionPlanIndex', '计划检查列表', screen('PlanList')),
  route('/slenc/inspectionPlan/plan', 'inspectionPlan', '现场检查方案', screen('SchemeView')),
  route('/slenc/inspectionPlan/planList', 'inspectionPlanList', '现场方案列表', screen('SchemeList')),
  route('/slenc/inspectionPlan/approvalList', 'inspectionApprovalList', '计划列表已审批待审批', screen('ApprovalList')),
  route('/slenc/inspectionPlan/add', 'inspectionPlanAdd', '新增检查计划', screen('PlanEditor')),
  route('/slenc/inspectionPlan/approvalDetails', 'ApprovalDetails', '计划审批详情', screen('ApprovalDetails')),
  route('/slenc/fieldRecord/index', 'fieldRecordIndex', '现场记录列表', screen('RecordList')),
  route('/slenc/fieldRecord/detail', 'fieldRecordDetail', '现场记录详情', screen('RecordDetail')),
  route('/slenc/fieldRecord/add', 'fieldRecordAdd', '增加现场记录', screen('RecordEditor')),
  route('/slenc/fieldRecord/addIns', 'fieldRecordAddIns', '现场记录生成文书', screen('WritChooser')),
  route('/slenc/fieldRecord/notification', 'fieldRecordNotification', '现场处理措施决定书', screen('Decision')),
  route('/slenc/fieldRecord/instruction', 'fieldRecordInstruction', '责令限期整改指令书', screen('RectificationOrder')),
  route('/slenc/fieldReview/index', 'fieldReviewIndex', '现场复查列表', screen('ReviewList')),
  route('/slenc/electronicRecords/document', 'electronicRecordsDocument', '执法文书列表', screen('WritKinds')),
  route('/slenc/fieldReview/proposal', 'fieldReviewProposal', '整改复查意见书', screen('ReviewOpinion')),
  route(
    '/slenc/fieldReview/hiddenDetail',
    'fieldReviewHiddenDetail',
    '整改复查意见书隐患查看',
    screen('Rectification'),
  ),
  route('/slenc/specialPush/index', 'specialPushIndex', '专项推送列表', screen('PushList')),
  route('/slenc/specialPush/add', 'specialPushAdd', '专项推送新增', screen('Inquiry')),
  verification('1', route('/slenc/specialPush/digging', 'specialPushDigging', '核查确认采掘情况', report)),
  verification('2', route('/slenc/specialPush/firer', 'specialPushFirer', '核查确认火工品领销情况', report)),
  verification('3', route('/slenc/specialPush/user', 'specialPushUser', '核查确认用工情况', report)),
  verification('4', route('/slenc/specialPush/electricity', 'specialPushElectricity', '核查确认用电情况', report)),
  verification('5', route('/slenc/specialPush/person', 'specialPushPerson', '核查确认井下人员情况', report)),
  withProps(
    { departmentLabel: '区域班组：' },
    route('/slenc/specialPush/personInfo', 'specialPushPersonInfo', '井下人员详情', screen('PersonScreen')),
  ),
  route('/slenc/specialPush/firerInfo', 'specialPushfirerInfo', '火工品领销详情', screen('MaterialUses')),
  route('/slenc/document/index', 'slencDocumentIndex', '文书查询', screen('WritQuery')),
  route('/slenc/document/manage', 'slencDocumentManage', '文书管理列表', screen('WritManagement')),
  route('/slenc/document/detail', 'slencDocumentManageDetail', '文书管理详情', screen('RecordWrits')),
  route('/slenc/numberSetting/index', 'slencNumberSettingIndex', '文书编号配置', screen('NumberSetting')),
]
