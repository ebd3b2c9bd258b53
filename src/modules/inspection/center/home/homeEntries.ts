/*
 * Describes what the home of the inspections offers: tiles for waiting work and entries for the
 * user's functions. Both lists only name the right that an item needs; applying it is left to
 * whoever shows them. Rights are asked for here only to choose where three of the entries lead.
 */
import { type Permission, slencPermissionUtil } from '../permission'

interface Tile {
  text: string
  /** The right that the user needs for it. The service's count has the same name. */
  key: Permission
  path: string
}

/** What waits for the user. */
export const tiles: Tile[] = [
  { text: '计划审批', key: 'P_BTN_PLAN_APPROVE', path: '/slenc/inspectionPlan/approvalList' },
  { text: '待复查文书', key: 'P_BTN_FIELD_RECHECK', path: '/slenc/fieldReview/index' },
  { text: '专项确认', key: 'P_BTN_SPECIFIC_CONFIRM', path: '/slenc/specialPush/index' },
  { text: '考勤审批', key: 'P_BTN_ATTEND_APPROVE', path: '/slenc/approve/index' },
  { text: '已生成文书', key: 'P_BTN_DOC_GENERATED', path: '/slenc/document/index' },
  { text: '已签到/未签到', key: 'P_BTN_SIGN_OR_NOT', path: '/slenc/signIn/statistics' },
  { text: '到矿五人小组', key: 'P_BTN_ARRIVE_MINE_GROUP', path: '/slenc/daily/leaderDaily' },
  { text: '专项汇报煤矿', key: 'P_BTN_SPECIAL_REPORT_MINE', path: '/slenc/specialReportStatistics/index' },
]

/**
 * Taken off its object, so it is called without `this` and must not come to depend on it.
 */
const { hasPermission } = slencPermissionUtil

interface Entry {
  /**
   * Not unique: 签到管理 stands twice, under two rights and with two targets. It can't serve as a key
   * for a list.
   */
  text: string
  icon: string
  /**
   * Left out only for 档案管理, which names no right.
   */
  key?: Permission
  /**
   * A function puts off the choice until it is called. A plain expression would fix it at import,
   * whatever the user's rights are later. Readers have to handle both forms.
   */
  path: string | (() => string)
}

/** What the user can do; where an entry leads may depend on his rights. */
export const entries: Entry[] = [
  {
    text: '计划管理',
    icon: 'file-edit',
    key: 'P_FUNC_PLAN_MGR',
    // Whoever may not make plans is led to the approvals, without a check that he may approve.
    path: () =>
      hasPermission('P_FUNC_PLAN_SET') ? '/slenc/inspectionPlan/index' : '/slenc/inspectionPlan/approvalList',
  },
  { text: '现场方案', icon: 'file', key: 'P_FUNC_FIELD_PLAN', path: '/slenc/inspectionPlan/planList' },
  { text: '现场记录', icon: 'edit', key: 'P_FUNC_FIELD', path: '/slenc/fieldRecord/index' },
  { text: '现场复查', icon: 'file-search', key: 'P_FUNC_FIELD_RECHECK', path: '/slenc/fieldReview/index' },
  {
    text: '考勤管理',
    icon: 'calendar-dian',
    key: 'P_FUNC_ATTEND',
    // The order decides. A user with both the apply and the census right gets the application
    // screen, even if he may approve as well. With the apply right alone, the first test fails,
    // and without the approval right he ends at the statistics.
    path: () => {
      if (hasPermission({ and: ['P_FUNC_ATTEND_APPLY', 'P_FUNC_ATTEND_CENSUS'] })) return '/slenc/attence/Application'
      return hasPermission('P_BTN_ATTEND_APPROVE') ? '/slenc/approve/index' : '/slenc/attence/statistic'
    },
  },
  { text: '签到管理', icon: 'calendar-duigou', key: 'P_FUNC_ATTEND_SIGN_IN', path: '/slenc/signIn/index' },
  { text: '签到管理', icon: 'calendar-duigou', key: 'P_FUNC_SPECIFIC_CENSUS', path: '/slenc/signIn/statistics' },
  { text: '文书管理', icon: 'document', key: 'P_FUNC_DOCUMENT_QUERY', path: '/slenc/document/manage' },
  { text: '专项确认', icon: 'seal', key: 'P_FUNC_SPECIFIC_ASK', path: '/slenc/specialPush/index' },
  {
    text: '专项统计',
    icon: 'bar-chart',
    key: 'P_FUNC_SPECIFIC_CENSUS',
    path: '/slenc/specialReportStatistics/index',
  },
  { text: '编号配置', icon: 'setting', key: 'P_FUNC_NUMBER_SETTING', path: '/slenc/numberSetting/index' },
  { text: '档案管理', icon: 'file-pocket', path: '/slenc/personnelFiles/groupFiles' },
  {
    text: '日报管理',
    icon: 'calendar-henggang',
    key: 'P_FUNC_ATTEND_DAILY',
    // The leader's screen is the fallback for everyone without the normal right.
    path: () => (hasPermission('P_FUNC_ATTEND_DAILY_NORMAL') ? '/slenc/daily/normalDaily' : '/slenc/daily/leaderDaily'),
  },
  { text: '执法统计', icon: 'slenc-statis', key: 'P_FUNC_SLENC_STATISTICS', path: '/slenc/slencStatistics/index' },
]
