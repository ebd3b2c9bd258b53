import { defineStore } from 'pinia'
import { reactive, type ShallowRef, type ShallowUnwrapRef, shallowRef } from 'vue'
import { type DbOwner, dbLocal, dbSession, type ModuleDb } from '../storage/moduleDb'
import { type ModuleStore, store as rootStore } from './store'

/** Where a field's value is kept beside the memory. */
interface Place {
  db: () => ModuleDb
  key: string
}

/** Kept in the module's local document, across restarts until logout. */
export const local = (owner: DbOwner, key: string): Place => ({ db: () => dbLocal(owner), key })
/** Kept in the module's session document, until the app ends. */
export const session = (owner: DbOwner, key: string): Place => ({ db: () => dbSession(owner), key })
/** Kept in memory only, but through a logout. */
export const wholeRun = 'wholeRun'

export interface Field<Setter extends string, Value> {
  setter: Setter
  first: () => Value
  keptIn?: Place | typeof wholeRun
}

/**
 * One field of a store module: the name of the mutation that replaces it, and its first value. A field's value is
 * replaced, never changed in place: neither the screens nor the documents would notice.
 */
export function field<Setter extends string, Value>(
  setter: Setter,
  first: Value | (() => Value),
  keptIn?: Field<Setter, Value>['keptIn'],
): Field<Setter, Value> {
  const make = typeof first === 'function' ? (first as () => Value) : () => copyOf(first)
  return { setter, first: make, keptIn }
}

const copyOf = <T>(value: T): T => (value && typeof value === 'object' ? JSON.parse(JSON.stringify(value)) : value)

type Fields = Record<string, Field<string, unknown>>
type ValueOf<F> = F extends Field<string, infer Value> ? Value : never

export type FieldsOf<F extends Fields> = { readonly [Name in keyof F]: ValueOf<F[Name]> } & {
  [Name in keyof F as F[Name]['setter']]: (value: ValueOf<F[Name]>) => void
}

/** A namespaced store module: its fields as a table, and beside them the actions and derived values with logic. */
export function moduleStore<F extends Fields, Actions extends object = object>(
  namespace: string,
  fields: F,
  actions?: (store: FieldsOf<F>) => Actions,
) {
  const useStore = defineStore(namespace, () => {
    const values: Record<string, ShallowRef<unknown>> = {}
    const setters: Record<string, (value: unknown) => void> = {}
    const resets: (() => void)[] = []
    for (const [name, { setter, first, keptIn }] of Object.entries(fields)) {
      const place = keptIn === wholeRun ? undefined : keptIn
      const value = shallowRef(place?.db().dbPeek(place.key) ?? first())
      values[name] = value
      setters[setter] = (next) => {
        value.value = next
        place?.db().dbSet(place.key, next)
      }
      if (keptIn !== wholeRun) resets.push(() => (value.value = first()))
    }
    const store = reactive({ ...values, ...setters }) as unknown as FieldsOf<F>
    const resetFields = () => {
      for (const reset of resets) reset()
    }
    const module = { ...values, ...setters, resetFields, ...actions?.(store) }
    rootStore.register(namespace, module)
    return module
  })
  return useStore as unknown as () => FieldsOf<F> & ShallowUnwrapRef<Actions> & ModuleStore
}
