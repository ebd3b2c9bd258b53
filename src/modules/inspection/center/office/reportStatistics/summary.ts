import { saying } from '@/common/failure'
import { loadingHere } from '@/common/loadingHere'
import { succeeded } from '@/common/request/unwrap'
import { loadCode } from '@/common/router/route'
import { dayOf } from '@/common/utils/days'
import { completeSumOf } from '@/common/utils/decimals'
import { type CountyCounts, type SupervisedCount, slencSpecialStatApi } from './api'

/** Replaces the number of registered mines by that of supervised ones, where the service knows it. */
export function withSupervised(counties: CountyCounts[], supervised: SupervisedCount[]): CountyCounts[] {
  const mineNums = new Map(supervised.map(({ orgId, mineNum }) => [String(orgId), mineNum]))
  return counties.map((county) => ({ ...county, mineNum: mineNums.get(String(county.orgId)) ?? county.mineNum }))
}

export const totalOf = (counties: CountyCounts[], figure: keyof CountyCounts) =>
  completeSumOf(counties.map((county) => county[figure]))

/** How far the reports of today have come in each county. */
export async function loadCounties() {
  const closeLoading = loadingHere()
  try {
    const [{ data: counts }, { data: supervised }] = await Promise.all([
      slencSpecialStatApi.index({ date: dayOf(Date.now()) }),
      slencSpecialStatApi.getMineNum(),
      // If the code of the chart can't be loaded, this fails too. Otherwise the chart would just stay blank.
      loadCode(() => import('@/components/charts/echarts')),
    ]).catch(saying('获取数据失败'))
    if (succeeded(counts) && succeeded(supervised)) return withSupervised(counts.data ?? [], supervised.data ?? [])
    const refusals = [counts, supervised].filter((answer) => !succeeded(answer))
    throw new Error(refusals.map((answer) => answer?.msg).join('') || '获取数据失败')
  } finally {
    closeLoading()
  }
}
