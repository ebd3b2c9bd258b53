/*
 * Lists the module's routes with their paths, names, titles and screens. The three kinds of report
 * run through the same two screens, and `ofKind` gives each of those routes the `kind` that tells
 * them apart.
 */
import type { RouteRecordRaw } from 'vue-router'
import { route, screens, withProps } from '@/common/router/route'
import type { KindName } from './kinds'

/**
 * The import sits in a function, so the screens are not loaded merely by loading this table.
 */
const screen = screens(() => import('./screens'))

/** The three kinds of report share their screens. */
const ofKind = (kind: KindName, row: RouteRecordRaw) => withProps({ kind }, row)

const tabs = screen('ReportTabs')
const detail = screen('ReportDetail')

/**
 * Other code goes by the names: `detailOf` leads to the three detail routes and the launcher tab
 * to `platform-feedBack`. Rename them together.
 */
export const routes = [
  route('/platform/feedBack', 'platform-feedBack', '反馈平台', screen('FeedBack')),
  route('/platform/vxService', 'platform-vxService', '沃诺客服', screen('VxService')),
  ofKind('question', route('/platform/userQuestion', 'platform-userQuestion', '用户问题反馈', tabs)),
  ofKind('suggest', route('/platform/userSuggest', 'platform-userSuggest', '意见建议反馈页', tabs)),
  ofKind('accuse', route('/platform/userAccuse', 'platform-userAccuse', '用户投诉页', tabs)),
  route('/platform/userSatisficing', 'platform-userSatisficing', '用户满意度评价', screen('UserSatisficing')),
  route('/platform/pleaseSatisficing', 'platform-pleaseSatisficing', '请您评价', screen('PleaseSatisficing')),
  ofKind('question', route('/platform/workorderDetail', 'platform-workorderDetail', '工单明细', detail)),
  ofKind('suggest', route('/platform/suggestDetail', 'platform-suggestDetail', '意见建议明细', detail)),
  ofKind('accuse', route('/platform/complaintDetail', 'platform-complaintDetail', '投诉明细', detail)),
  route('/platform/workorderEvaluate', 'platform-workorderEvaluate', '工单评价', screen('WorkorderEvaluate')),
]
