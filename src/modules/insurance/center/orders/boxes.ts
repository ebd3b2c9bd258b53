/*
 * Describes the boxes of the service statistics as plain data: orders, mines, experts and ratings,
 * each with its unit, colour, figures and monthly series. The order of the array and of the
 * figures is fixed here.
 */
import type { ServiceStatistics } from '../api'

/**
 * Ties the figures to the answer of the service: a `field` that it doesn't have fails the type
 * check.
 */
type Field = keyof ServiceStatistics

export interface StatisticsBox {
  title: string
  unit: string
  colour: string
  /**
   * The names can't be built from a pattern, as `averageMonthList` ends differently from the other
   * three.
   */
  series: 'serviceCountMonthLis' | 'mineCountMonthLis' | 'expertCountMonthLis' | 'averageMonthList'
  /**
   * Only the figures of the orders carry a `dateMark`.
   */
  figures: { label: string; field: Field; dateMark?: string }[]
  /** What its figures lead to. */
  leadsTo?: 'orders' | 'experts'
}

export const boxes: StatisticsBox[] = [
  {
    title: '服务订单',
    unit: '个',
    colour: '#D97A80',
    series: 'serviceCountMonthLis',
    figures: [
      { label: '本年服务数', field: 'serviceTotalCount', dateMark: 'year' },
      { label: '本月服务数', field: 'serviceThisMonth', dateMark: 'month' },
      { label: '本周服务数', field: 'serviceThisWeek', dateMark: 'week' },
    ],
    leadsTo: 'orders',
  },
  {
    title: '服务煤矿',
    unit: '座',
    colour: '#F5A623',
    series: 'mineCountMonthLis',
    figures: [
      { label: '本年服务煤矿', field: 'mineTotalCount' },
      { label: '本月服务煤矿', field: 'mineThisMonth' },
      { label: '本周服务煤矿', field: 'mineThisWeek' },
    ],
  },
  {
    title: '服务专家',
    unit: '人',
    colour: '#00BAFF',
    series: 'expertCountMonthLis',
    figures: [
      { label: '服务专家数', field: 'expertTotalCount' },
      { label: '本月服务专家数', field: 'expertThisMonth' },
      { label: '本周服务专家数', field: 'expertThisWeek' },
    ],
    leadsTo: 'experts',
  },
  {
    title: '服务评分',
    unit: '分',
    colour: '#F15A4A',
    series: 'averageMonthList',
    figures: [{ label: '服务订单评价均分', field: 'avgScore' }],
  },
]
