import { onScopeDispose, shallowReactive } from 'vue'
import { loadingHere } from '@/common/loadingHere'
import { messageOf, toast } from '@/common/toast'

type Calls<Parts> = { [Part in keyof Parts]: () => Promise<Parts[Part]> }

/**
 * The parts of a page that load one after another, under one loading text. One that fails says so and stops no other.
 * Only the load begun last may show anything: the parts of an area that has been left belong to nobody.
 */
export function usePartsInTurn<Parts extends object>(kept?: Partial<Parts>) {
  const parts = shallowReactive({ ...kept }) as Partial<Parts>
  const failures = shallowReactive({}) as Partial<Record<keyof Parts, string>>
  let run = 0
  let closeLoading = () => {}
  function stop() {
    run += 1
    closeLoading()
  }
  onScopeDispose(stop, true)

  async function load(calls: Calls<Parts>) {
    stop()
    const ownRun = run
    const close = loadingHere()
    closeLoading = close
    for (const part of Object.keys(calls) as (keyof Parts)[]) {
      delete parts[part]
      delete failures[part]
    }
    for (const part of Object.keys(calls) as (keyof Parts)[]) {
      try {
        const loaded = await calls[part]()
        if (ownRun !== run) return
        parts[part] = loaded
      } catch (error) {
        if (ownRun !== run) return
        failures[part] = messageOf(error)
        toast.fail(error)
      }
    }
    close()
  }
  return { parts, failures, load }
}
