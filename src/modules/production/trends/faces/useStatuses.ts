import { shallowReactive } from 'vue'
import { unwrap } from '@/common/request/unwrap'
import { toast } from '@/common/toast'
import { textOf } from '@/common/utils/textOf'
import { latestSignal } from '@/components/latestSignal'
import { productionTrendsApi, type WorkSurfaceRecord, type WorkSurfaceStatus } from '../api'

/** By the face's place in the list. */
export type Statuses = Record<number, WorkSurfaceStatus>

/**
 * Whether each face is at work. The service takes long to find out, and a phone sends only six requests at once: call
 * `giveUp` before the next one, or it waits behind these.
 */
export function useStatuses(kept: Statuses = {}) {
  const statuses = shallowReactive<Statuses>({ ...kept })
  const newRound = latestSignal()

  let told = false
  function tell(error: unknown) {
    if (!told) toast.fail(error)
    told = true
  }

  async function askOne(type: number, place: number, workSurfaceName: string, signal: AbortSignal) {
    try {
      const status = await unwrap(productionTrendsApi.workSurfaceStatus({ type, workSurfaceName }, signal), '加载失败')
      if (!signal.aborted) statuses[place] = status ?? {}
    } catch (error) {
      if (!signal.aborted) tell(error)
    }
  }
  return {
    statuses,
    giveUp: () => void newRound(),
    /** Of the faces whose status isn't known yet. */
    ask(type: number, faces: WorkSurfaceRecord[]) {
      const signal = newRound()
      for (const [place, face] of faces.entries()) {
        const name = textOf(face.workSurfaceName)
        if (name && !statuses[place]) askOne(type, place, name, signal)
      }
    },
    /** Other faces take the place of these. */
    forget() {
      told = false
      for (const place of Object.keys(statuses)) delete statuses[Number(place)]
    },
  }
}
