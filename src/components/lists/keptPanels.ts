import { type Ref, watch } from 'vue'
import { entry, isReturn } from './keptState'

const left = new Map<string, unknown>()

/** Panels that stand open do so again for whoever comes back from what they hold; `name` tells them from others beside them. */
export function keepOpen<Open>(open: Ref<Open>, name = '') {
  const key = `${entry()} ${name}`
  if (isReturn() && left.has(key)) open.value = left.get(key) as Open
  watch(open, (now) => left.set(key, now), { immediate: true, flush: 'sync' })
}
