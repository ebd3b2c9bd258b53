/*
 * Provides the tabs at the foot of related inspection screens. Where they depend on rights they
 * are functions, so that the rights are read at each call; the others are fixed lists.
 */
import { type Permission, slencPermissionUtil } from './permission'

/**
 * Keeps the order of the tabs. One without a `key`, such as 统计, asks `hasPermission(undefined)`,
 * so whether it appears rests on the answer for a missing right.
 */
const allowed = <Tab extends { key?: Permission }>(tabs: Tab[]) =>
  tabs.filter(({ key }) => slencPermissionUtil.hasPermission(key))

/** For those who both make plans and approve them. */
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

export const signInTabs = () =>
  allowed([
    { path: '/slenc/signIn/index', icon: 'location-o', text: '签到', key: 'P_FUNC_ATTEND_SIGN_IN_NORMAL' },
    { path: '/slenc/signIn/statistics', icon: 'bar-chart-o', text: '统计' },
  ])

/**
 * Each tab is judged by its own right: whoever may apply but not approve gets 申请 without 审批.
 */
export const attendanceTabs = () =>
  allowed([
    { path: '/slenc/attence/Application', icon: 'edit', text: '申请', key: 'P_FUNC_ATTEND_APPLY' },
    { path: '/slenc/approve/index', icon: 'passed', text: '审批', key: 'P_FUNC_ATTEND_APPROVE' },
    { path: '/slenc/attence/statistic', icon: 'bar-chart-o', text: '统计' },
  ])

/**
 * Neither tab names a right, and nor does the home entry 档案管理, which leads to the first.
 */
export const personnelTabs = [
  { path: '/slenc/personnelFiles/groupFiles', icon: 'friends-o', text: '小组档案' },
  { path: '/slenc/personnelFiles/index', icon: 'contact-o', text: '个人档案' },
]
