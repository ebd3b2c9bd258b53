/*
 * Turns each entry of `counters` into one number for the signed-in mine. `filterOf` merges the
 * entry's fixed search with the mine's id, under the field name in `mineField`. `countOf` adds the
 * region lists, passes all of it to the entry's `ask`, and keeps only the total of the answered
 * page.
 */
import { bodyOf } from '@/modules/insurance/shared/answers'
import { areaOf, firstPlace, listsOf } from '@/modules/insurance/shared/regions'
import type { ZovUserInfo } from '@/modules/insurance/shared/user'
import { zovMineStatApi } from '../api'

/**
 * Serves as the request's filter and as the query of the list's path, so both are narrowed alike.
 */
const COMMENTED = { serviceState: '服务完成', notServicePlan: '0' }
const OPEN_RISKS = { mineIsResolve: '未整改', code: '2' }

/** What a mine counts: each figure with the list behind it, and what that is narrowed by. */
export const counters = [
  {
    text: '本年服务数',
    mineField: 'mineId',
    search: { dateMark: 'year' },
    path: '/zarov/orderList/index',
    ask: zovMineStatApi.getStatic,
  },
  {
    text: '待评论',
    mineField: 'mineId',
    search: COMMENTED,
    path: `/zarov/orderList/index?${new URLSearchParams(COMMENTED)}`,
    ask: zovMineStatApi.getStatic,
  },
  {
    text: '未整改隐患',
    mineField: 'diagnoseMineId',
    search: OPEN_RISKS,
    path: '/zarov/MineDiagnose/index',
    // `query` is spread last, so a `current` in it would win over the 1.
    ask: (query: Record<string, string>) => zovMineStatApi.getRisk({ current: 1, ...query }),
  },
] as const
export type MineCounter = (typeof counters)[number]

/**
 * A mine id of 12 becomes '12'; without one the field is still sent, as an empty text.
 */
export const filterOf = ({ mineField, search }: MineCounter, { mineId }: ZovUserInfo): Record<string, string> => ({
  ...search,
  [mineField]: String(mineId ?? ''),
})

export async function countOf(counter: MineCounter, user: ZovUserInfo) {
  // Narrowed to the first province, city and county of the user, not to all of his regions.
  const region = listsOf(areaOf(user.onLineRegion ?? [], firstPlace(user)))
  const page = await bodyOf(counter.ask({ ...filterOf(counter, user), ...region }), '获取统计数据失败!')
  // A null total becomes undefined like an empty answer, while 0 stays 0.
  return page?.total ?? undefined
}
