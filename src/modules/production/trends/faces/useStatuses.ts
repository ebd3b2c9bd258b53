import { onScopeDispose, shallowReactive } from 'vue'
import { unwrap } from '@/common/request/unwrap'
import { toast } from '@/common/toast'
import { productionTrendsApi, type WorkSurfaceRecord, type WorkSurfaceStatus } from '../api'

/** By the face's place in the list. */
export type Statuses = Record<number, WorkSurfaceStatus>

/**
 * Whether each face is at work, which the service takes its time to find out. The questions of a list that is gone are
 * given up: a phone asks six at once, and whatever comes next would wait behind them.
 */
export function useStatuses(kept: Statuses = {}) {
  const statuses = shallowReactive<Statuses>({ ...kept })
  let running = new AbortController()
  onScopeDispose(() => running.abort())

  function ask(type: number, faces: WorkSurfaceRecord[]) {
    const { signal } = running
    let told = false
    for (const [place, { workSurfaceName }] of faces.entries()) {
      if (statuses[place]) continue
      unwrap(
        productionTrendsApi.workSurfaceStatus({ type, workSurfaceName: workSurfaceName ?? '' }, signal),
        '加载失败',
      )
        .then((status) => {
          if (!signal.aborted) statuses[place] = status ?? {}
        })
        .catch((error) => {
          if (!told && !signal.aborted) toast.fail(error)
          told = true
        })
    }
  }
  return {
    statuses,
    /** Of the faces whose status isn't known yet. */
    ask,
    /** Begins anew, for other faces. */
    restart(type: number, faces: WorkSurfaceRecord[]) {
      running.abort()
      running = new AbortController()
      for (const place of Object.keys(statuses)) delete statuses[Number(place)]
      ask(type, faces)
    },
  }
}
