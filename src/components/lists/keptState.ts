import { nextTick, onMounted, type Ref } from 'vue'
import { router } from '@/common/router/router'

/** How a list screen leaves its state in a store while a detail is open. */
export interface KeptPair<State = object> {
  isLive: boolean
  keepQuery: Partial<State>
}

export const notKept: KeptPair = { isLive: false, keepQuery: {} }

/** Where a step back leads again: the same entry of the history, with the one that was opened from it ahead. */
const entry = () => router.options.history.state.position
const isReturn = () => Boolean(router.options.history.state.forward)

/**
 * What the screen left when it opened a detail, for the step back to it; a screen entered in any other way starts afresh.
 * `keep` goes before the detail opens. What scrolls is the page, or the `box` given.
 */
export function useKeptState<State extends object>(
  { isLive, keepQuery }: KeptPair,
  set: (pair: KeptPair) => void,
  box?: Ref<HTMLElement | undefined>,
) {
  const scroller = () => box?.value ?? document.documentElement
  const left = keepQuery as State & { scrollTop: number; entry: unknown }
  const kept = isLive && isReturn() && left.entry === entry() ? left : undefined
  set(notKept)
  onMounted(async () => {
    await nextTick()
    if (kept) scroller().scrollTop = kept.scrollTop
  })
  return {
    kept,
    keep: (state: State) =>
      set({ isLive: true, keepQuery: { ...state, scrollTop: scroller().scrollTop, entry: entry() } }),
  }
}
