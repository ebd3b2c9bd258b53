import { type Ref, ref } from 'vue'

const RESUME_TIME = 600

/** Follows which block of a scrolling box is in view, and brings a chosen one there. The box itself is positioned. */
export function useScrollSpy(box: Ref<HTMLElement | undefined>, codes: () => string[]) {
  const current = ref(0)
  let following = true

  const topOf = (code?: string) => {
    const block = code && box.value?.querySelector<HTMLElement>(`[data-block="${code}"]`)
    return block ? block.offsetTop : Number.POSITIVE_INFINITY
  }

  /** Past the last block's top the highlight is the last one's. */
  function follow() {
    if (!following || !box.value) return
    const offset = box.value.scrollTop + 1
    const passed = codes().filter((code) => topOf(code) <= offset).length
    current.value = Math.max(0, passed - 1)
  }

  function jump(index: number) {
    if (!following) return
    following = false
    current.value = index
    box.value?.scrollTo({ top: topOf(codes()[index]), behavior: 'smooth' })
    setTimeout(() => {
      following = true
    }, RESUME_TIME)
  }

  return { current, follow, jump }
}
