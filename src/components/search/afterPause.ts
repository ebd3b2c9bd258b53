import { onUnmounted, type Ref, shallowRef, watch } from 'vue'

const PAUSE = 300

/** What was typed, once the typing has paused: a list that follows every key would never catch up. */
export function afterPause<Words>(typed: Ref<Words>) {
  const settled = shallowRef(typed.value)
  let timer: ReturnType<typeof setTimeout> | undefined
  watch(typed, (words) => {
    clearTimeout(timer)
    timer = setTimeout(() => {
      settled.value = words
    }, PAUSE)
  })
  onUnmounted(() => clearTimeout(timer))
  return settled
}
