import { onScopeDispose, shallowReactive } from 'vue'
import { unwrap } from '@/common/request/unwrap'
import { toast } from '@/common/toast'
import { textOf } from '@/common/utils/textOf'
import { productionTrendsApi, type WorkSurfaceRecord, type WorkSurfaceStatus } from '../api'

/** By the face's place in the list. */
export type Statuses = Record<number, WorkSurfaceStatus>

/**
 * Whether each face is at work, which the service takes its time to find out. A phone asks six questions at once, and
 * whatever comes next waits behind them: `giveUp` goes before that.
 */
export function useStatuses(kept: Statuses = {}) {
  const statuses = shallowReactive<Statuses>({ ...kept })
  let running = new AbortController()
  const giveUp = () => running.abort()
  onScopeDispose(giveUp)

  let told = false
  function tell(error: unknown) {
    if (!told) toast.fail(error)
    told = true
  }

  async function askOne(type: number, place: number, workSurfaceName: string, { signal }: AbortController) {
    try {
      const status = await unwrap(productionTrendsApi.workSurfaceStatus({ type, workSurfaceName }, signal), '加载失败')
      if (!signal.aborted) statuses[place] = status ?? {}
    } catch (error) {
      if (!signal.aborted) tell(error)
    }
  }
  return {
    statuses,
    giveUp,
    /** Of the faces whose status isn't known yet. */
    ask(type: number, faces: WorkSurfaceRecord[]) {
      giveUp()
      running = new AbortController()
      for (const [place, face] of faces.entries()) {
        const name = textOf(face.workSurfaceName)
        if (name && !statuses[place]) askOne(type, place, name, running)
      }
    },
    /** Other faces take the place of these. */
    forget() {
      told = false
      for (const place of Object.keys(statuses)) delete statuses[Number(place)]
    },
  }
}
