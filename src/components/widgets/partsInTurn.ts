import { onScopeDispose, shallowReactive } from 'vue'
import { loadingHere } from '@/common/loadingHere'
import { messageOf, toast } from '@/common/toast'
import { latestOnly } from '../latestOnly'

type Calls<Parts> = { [Part in keyof Parts]: () => Promise<Parts[Part]> }

/**
 * The parts of a page that load one after another, under one loading text. One that fails says so and stops no other.
 * Only the load begun last may show anything: the parts of an area that has been left belong to nobody.
 */
export function usePartsInTurn<Parts extends object>(kept?: Partial<Parts>) {
  const parts = shallowReactive({ ...kept }) as Partial<Parts>
  const failures = shallowReactive({}) as Partial<Record<keyof Parts, string>>
  const ask = latestOnly()
  let closeLoading = () => {}
  onScopeDispose(() => closeLoading(), true)

  async function load(calls: Calls<Parts>) {
    const isLatest = ask()
    closeLoading()
    const close = loadingHere()
    closeLoading = close
    for (const part of Object.keys(calls) as (keyof Parts)[]) {
      delete parts[part]
      delete failures[part]
    }
    for (const part of Object.keys(calls) as (keyof Parts)[]) {
      try {
        const loaded = await calls[part]()
        if (!isLatest()) return
        parts[part] = loaded
      } catch (error) {
        if (!isLatest()) return
        failures[part] = messageOf(error)
        toast.fail(error)
      }
    }
    close()
  }
  return { parts, failures, load }
}
