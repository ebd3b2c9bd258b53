import { onScopeDispose, type Ref, watch } from 'vue'
import { store } from '@/common/store/store'
import { entry, isReturn } from './keptState'

const left = new Map<string, unknown>()
store.register('ForReturn', { resetFields: () => left.clear() })

/** What a screen last held is there again for whoever steps back to it; `name` tells it from others on the same screen. */
export function keepForReturn<Value>(value: Ref<Value>, name = '') {
  const own = entry()
  const key = `${own} ${name}`
  if (isReturn() && left.has(key)) value.value = left.get(key) as Value
  watch(value, (now) => left.set(key, now), { immediate: true, flush: 'sync' })
  // Another screen may take this place in the history next.
  onScopeDispose(() => entry() < own && left.delete(key))
}
