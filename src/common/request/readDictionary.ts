import { type DictLoader, hasDict } from '../config/dictionary'
import { failure } from '../failure'
import { loadingHere } from '../loadingHere'
import type { DbOwner } from '../storage/moduleDb'
import { toast } from '../toast'
import { listOf } from './unwrap'

/** Dictionaries load unseen. A refusal is told; what got lost is asked for again by the screen that needs it. */
export async function readDictionary<Row>(call: Parameters<typeof listOf<Row>>[0]) {
  const answer = await call
  return listOf(Promise.resolve(answer)).catch((error) => {
    toast.hint(error)
    throw error
  })
}

/**
 * How the screens of a module get the lists that its login has lost, or is still bringing; `loaders` names what each list
 * comes with. Whatever reads a list by `getDict` or `getDictLabel` shows it as soon as it is there.
 */
export function lostDictionaries<Key extends string>(owner: DbOwner, loaders: Record<Key, DictLoader>) {
  const missing = (keys: Key[]) => [...new Set(keys.filter((key) => !hasDict(owner, key)).map((key) => loaders[key]))]
  async function load(wanted: DictLoader[]) {
    try {
      await Promise.all(wanted.map((loader) => loader(owner)))
    } catch (cause) {
      throw failure('加载字典失败', cause)
    }
    return true
  }
  return {
    /** For names beside what can be read without them: `<loaded-record line :load="() => askFor('…')" />`. */
    askFor: (...keys: Key[]) => load(missing(keys)),

    /** For what is worth nothing without them: the user sees that it loads. */
    async waitFor(...keys: Key[]) {
      const wanted = missing(keys)
      if (!wanted.length) return
      const closeLoading = loadingHere()
      await load(wanted).finally(closeLoading)
    },
  }
}
