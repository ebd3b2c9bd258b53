import type { Directive } from 'vue'
import { shownWhen } from '@/common/utils/modulePermission'
import { useAuthorization } from '@/modules/account/store'

/**
 * Group leader, group member, team leader, bureau head, director. A user's role text contains one of these; if it has
 * several, the first counts.
 */
const SLENC_ROLE = ['ZUZHANG', 'ZUYUAN', 'DUIZHANG', 'JUZHANG', 'ZHUREN'] as const
type Role = (typeof SLENC_ROLE)[number]

const group: Role[] = ['ZUZHANG', 'ZUYUAN']
const groupAndTeam: Role[] = [...group, 'DUIZHANG']
const approvers: Role[] = ['ZUZHANG', 'DUIZHANG']
const heads: Role[] = ['JUZHANG', 'ZHUREN']
const everybody: Role[] = [...SLENC_ROLE]

/** Who may see what. */
const PERMISSION_ROLE_MAP = {
  P_BTN_PLAN_APPROVE: approvers,
  P_BTN_FIELD_RECHECK: group,
  P_BTN_SPECIFIC_CONFIRM: group,
  P_BTN_ATTEND_APPROVE: approvers,
  P_BTN_DOC_GENERATED: groupAndTeam,
  P_BTN_SIGN_OR_NOT: heads,
  P_BTN_ARRIVE_MINE_GROUP: heads,
  P_BTN_SPECIAL_REPORT_MINE: heads,
  P_FUNC_PLAN_MGR: groupAndTeam,
  P_FUNC_PLAN_SET: group,
  P_FUNC_PLAN_APPROVE: approvers,
  P_FUNC_PLAN_WITHDRAW: group,
  P_FUNC_FIELD: group,
  P_FUNC_FIELD_RECHECK: group,
  P_FUNC_FIELD_PLAN: group,
  P_FUNC_ATTEND: everybody,
  P_FUNC_ATTEND_APPROVE: approvers,
  P_FUNC_ATTEND_APPLY: group,
  P_FUNC_ATTEND_CENSUS: everybody,
  P_FUNC_ATTEND_SIGN_IN: groupAndTeam,
  P_FUNC_ATTEND_SIGN_IN_LEADER: heads,
  P_FUNC_ATTEND_SIGN_IN_NORMAL: groupAndTeam,
  P_FUNC_DOCUMENT_MANAGE: group,
  P_FUNC_DOCUMENT_MAINTAIN: group,
  P_FUNC_DOCUMENT_QUERY: everybody,
  P_FUNC_NUMBER_SETTING: group,
  P_FUNC_SPECIFIC_ASK: group,
  P_FUNC_SPECIFIC_CENSUS: heads,
  P_FUNC_ATTEND_DAILY: everybody,
  P_FUNC_ATTEND_DAILY_CHECK_TEAM: ['DUIZHANG'] as Role[],
  P_FUNC_ATTEND_DAILY_NORMAL: groupAndTeam,
  P_FUNC_ATTEND_PERSON_EDIT: ['ZUZHANG'] as Role[],
  P_FUNC_SLENC_STATISTICS: [...heads, 'DUIZHANG'] as Role[],
  P_FUNC_MINE_QUERY: [...approvers, ...heads],
}
export type Permission = keyof typeof PERMISSION_ROLE_MAP

/** One right, all of several (`and`), or any of several (`or`). Without a requirement everybody passes. */
export type Requirement = Permission | { and: Permission[] } | { or: Permission[] } | undefined

const rolesOfUser = () =>
  (useAuthorization().userInfo.roles ?? []).flatMap((text) => SLENC_ROLE.find((role) => text.includes(role)) ?? [])

export const slencPermissionUtil = {
  hasPermission(wanted: Requirement): boolean {
    if (!wanted) return true
    const roles = rolesOfUser()
    const holds = (code: Permission) => PERMISSION_ROLE_MAP[code].some((role) => roles.includes(role))
    if (typeof wanted === 'string') return holds(wanted)
    const { and, or } = wanted as { and?: Permission[]; or?: Permission[] }
    if (Boolean(and) === Boolean(or)) throw new Error('and与or有且只有其中一项')
    if (!(and ?? or)?.length) throw new Error(`${and ? 'and' : 'or'} 权限只接受数组`)
    return and ? and.every(holds) : Boolean(or?.some(holds))
  },
}

/** Hides its element from users without the right. This is checked once, when the element appears. */
export const vSlencPermission: Directive<HTMLElement, Requirement> = {
  mounted: (element, { value }) => shownWhen(slencPermissionUtil.hasPermission(value), element),
}
