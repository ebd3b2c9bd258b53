/*
 * Gathers the figures on a user's home, and for many of them the list a tap opens with its filter.
 * The role picks the way through counting: an insurer's figures come from one answer, those of
 * firms and experts from the totals of three order lists. A role without an entry there has no
 * counters.
 */
import type { CallOptions } from '@/common/request/service'
import { bodyOf } from '@/modules/insurance/shared/answers'
import type { AreaSearchList } from '@/modules/insurance/shared/regions'
import type { Role } from '@/modules/insurance/shared/user'
import { type Figure, type InsurerFigures, type OrderFilter, zovOrderApi, zovUserApi } from '../api'
import { latestYear } from '../years'

export interface Counter {
  text: string
  value?: Figure
  /** The list that it counts, and what that is narrowed by. */
  path?: string
  /**
   * Handed to the list at path; an empty string in it means that this field narrows nothing.
   */
  filter?: Record<string, string>
}

const ORDER_TABS = '/zarov/orderList/tabIndex?currentIndex=1'
const ORDERS = '/zarov/orderList/index'
const RISK_TABS = '/zarov/RiskDiagnosis/tabIndex?currentIndex=1'

const ordersOf = (dateMark: string) => ({ path: ORDER_TABS, filter: { dateMark, serviceState: '' } })
/**
 * Returns a function so that latestYear runs when the figures are counted. Called while the module
 * loads, it would fix the year too early.
 */
const risksOf = (isService: string) => () => ({
  path: RISK_TABS,
  filter: { isService, year: latestYear() },
})

/**
 * Rows without a third entry give a counter with no path, so it leads nowhere.
 */
const insurerCounters: [text: string, field: keyof InsurerFigures, leadsTo?: () => Partial<Counter>][] = [
  ['应投保煤矿', 'mineNum'],
  ['已投保煤矿', 'insuredMineCount'],
  ['投保覆盖率', 'coverage'],
  ['本年服务数', 'yearSerNum', () => ordersOf('year')],
  ['本月服务数', 'monthSerNum', () => ordersOf('month')],
  ['本周服务数', 'weekSerNum', () => ordersOf('week')],
  ['本年隐患数', 'riskCountTotal', risksOf('3')],
  ['已核销数', 'riskCountResolve', risksOf('1')],
  ['未整改数', 'riskCountNotResolve', risksOf('0')],
]

const orderCounters: [text: string, filter: OrderFilter][] = [
  ['本年服务数', { dateMark: 'year' }],
  ['待开始订单', { serviceState: '待服务' }],
  ['待结束订单', { serviceState: '正在服务' }],
]

const LOST = '获取首页服务统计数据失败'

async function countForInsurer(area: AreaSearchList, own?: CallOptions): Promise<Counter[]> {
  const figures = await bodyOf(zovUserApi.getInsureStatis(area, own), LOST)
  // Where the answer has no body the counters still appear, with their values undefined.
  return insurerCounters.map(([text, field, leadsTo]) => ({ text, value: figures?.[field], ...leadsTo?.() }))
}

async function countOrders(area: AreaSearchList, own?: CallOptions): Promise<Counter[]> {
  // The three requests run at once, and one that fails rejects the whole count. Promise.all keeps
  // their order, so place below matches a page to its counter.
  const pages = await Promise.all(
    orderCounters.map(([, filter]) => bodyOf(zovOrderApi.getOrderList({ ...filter, ...area }, own), LOST)),
  )
  // Both keys are set before the counter's own filter goes over them: 待开始订单 ends as an empty
  // dateMark with serviceState 待服务.
  return orderCounters.map(([text, filter], place) => ({
    text,
    value: pages[place]?.total,
    path: ORDERS,
    filter: { dateMark: '', serviceState: '', ...filter },
  }))
}

/** What each user counts at a glance. */
export const counting: Partial<Record<Role, (area: AreaSearchList, own?: CallOptions) => Promise<Counter[]>>> = {
  insurer: countForInsurer,
  firm: countOrders,
  expert: countOrders,
}
