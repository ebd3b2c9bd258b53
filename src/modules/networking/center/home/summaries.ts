import { onScopeDispose, shallowReactive } from 'vue'
import { dataOf } from '@/common/request/unwrap'
import { messageOf, toast } from '@/common/toast'
import { type SystemCode, systems } from '../../shared/systems'
import { type NetworkArea, networkApi } from '../api'

const ask = (area: NetworkArea, type: SystemCode) =>
  dataOf(networkApi.loadSummaryByLogicTreeCodeAndLogicOrgIdAndType({ ...area, type }), '数据获取失败')

export type SystemSummary = Awaited<ReturnType<typeof ask>>
export type Summaries = Partial<Record<SystemCode, SystemSummary>>

/** How many mines of an area send each system's data. All are asked at once; each comes, fails and is retried by itself. */
export function useSummaries(area: () => NetworkArea, kept: Summaries = {}) {
  const summaries = shallowReactive<Summaries>({ ...kept })
  const failures = shallowReactive<Partial<Record<SystemCode, string>>>({})
  let round = 0
  onScopeDispose(() => round++)

  async function load(type: SystemCode) {
    const ownRound = round
    delete failures[type]
    try {
      const summary = await ask(area(), type)
      if (ownRound === round) summaries[type] = summary
    } catch (error) {
      // The figures of an area that has been left belong to nobody.
      if (ownRound !== round) return
      failures[type] = messageOf(error)
      toast.fail(error)
    }
  }

  const loadMissing = () => Promise.all(systems.filter(({ code }) => !summaries[code]).map(({ code }) => load(code)))
  function loadAll() {
    round++
    for (const { code } of systems) delete summaries[code]
    return loadMissing()
  }
  return { summaries, failures, load, loadMissing, loadAll }
}
