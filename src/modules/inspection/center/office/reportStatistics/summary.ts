import { saying } from '@/common/failure'
import { loadingHere } from '@/common/loadingHere'
import { succeeded } from '@/common/request/unwrap'
import { loadCode } from '@/common/router/route'
import { dayOf } from '@/common/utils/days'
import { completeSumOf } from '@/common/utils/decimals'
import { type CountyCounts, type SupervisedCount, slencSpecialStatApi } from './api'

/** Mines under supervision count in place of those registered, where the service has counted them. */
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
      // Without its code a chart would stay blank, and say nothing.
      loadCode(() => import('@/components/charts/echarts')),
    ]).catch(saying('获取数据失败'))
    if (succeeded(counts) && succeeded(supervised)) return withSupervised(counts.data ?? [], supervised.data ?? [])
    const refusals = [counts, supervised].filter((answer) => !succeeded(answer))
    throw new Error(refusals.map((answer) => answer?.msg).join('') || '获取数据失败')
  } finally {
    closeLoading()
  }
}
