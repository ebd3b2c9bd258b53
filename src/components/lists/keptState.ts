import { nextTick, onMounted, type Ref } from 'vue'
import { router } from '@/common/router/router'

/** How a list screen leaves its state in a store while a detail is open. */
export interface KeptPair<State = object> {
  isLive: boolean
  keepQuery: Partial<State>
}

export const notKept: KeptPair = { isLive: false, keepQuery: {} }

const entry = () => Number(router.options.history.state.position)
/** A step back leads to an entry from which another was opened. */
export const isReturn = () => Boolean(router.options.history.state.forward)

/** How far down the page stood when a step led on from it; 0 for a new visit. */
export function scrolledBefore() {
  const { forward, scroll } = router.options.history.state
  return forward && scroll ? Number((scroll as { top?: number }).top ?? 0) : 0
}

/** What belongs to an entry of the history, and what another entry of the same screen, further back, still waits for. */
interface Left {
  scrollTop: number
  entry: number
  before: KeptPair
}

/**
 * What the screen left when it opened a detail, for the step back to it; a screen entered in any other way starts afresh.
 * `keep` goes before the detail opens. What scrolls is the page, or the `box` given.
 */
export function useKeptState<State extends object>(
  pair: KeptPair,
  set: (pair: KeptPair) => void,
  box?: Ref<HTMLElement | undefined>,
) {
  const scroller = () => box?.value ?? document.documentElement
  const left = pair.isLive ? (pair.keepQuery as State & Left) : undefined
  const kept = isReturn() && left?.entry === entry() ? left : undefined
  const isFurtherBack = left !== undefined && left.entry < entry()
  const before = kept?.before ?? (isFurtherBack ? pair : notKept)
  set(before)
  onMounted(async () => {
    await nextTick()
    if (kept) scroller().scrollTop = kept.scrollTop
  })
  return {
    kept,
    keep: (state: State) =>
      set({ isLive: true, keepQuery: { ...state, scrollTop: scroller().scrollTop, entry: entry(), before } }),
  }
}
