import { slencPermissionUtil } from './permission'

/** Between drawing plans up and approving them, for those who do both. */
export const planTabs = () =>
  slencPermissionUtil.hasPermission({ and: ['P_FUNC_PLAN_SET', 'P_FUNC_PLAN_APPROVE'] })
    ? [
        { path: '/slenc/inspectionPlan/index', icon: 'records', text: '制定' },
        { path: '/slenc/inspectionPlan/approvalList', icon: 'desktop-o', text: '审批' },
      ]
    : []

export const writTabs = [
  { path: '/slenc/document/manage', icon: 'records', text: '文书管理' },
  { path: '/slenc/document/index', icon: 'search', text: '文书查询' },
]
