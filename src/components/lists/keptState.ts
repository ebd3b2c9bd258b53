import { nextTick, onMounted, type Ref } from 'vue'

/** How a list screen leaves its state in a store while a detail is open. */
export interface KeptPair<State = object> {
  isLive: boolean
  keepQuery: Partial<State>
}

export const notKept: KeptPair = { isLive: false, keepQuery: {} }

/**
 * What the screen left when it opened a detail, for the one return that follows; a screen entered in any other way
 * starts afresh. `keep` goes before the detail opens. What scrolls is the page, or the `box` given.
 */
export function useKeptState<State extends object>(
  { isLive, keepQuery }: KeptPair,
  set: (pair: KeptPair) => void,
  box?: Ref<HTMLElement | undefined>,
) {
  const scroller = () => box?.value ?? document.documentElement
  const kept = isLive ? (keepQuery as State & { scrollTop: number }) : undefined
  set(notKept)
  onMounted(async () => {
    await nextTick()
    if (kept) scroller().scrollTop = kept.scrollTop
  })
  return {
    kept,
    keep: (state: State) => set({ isLive: true, keepQuery: { ...state, scrollTop: scroller().scrollTop } }),
  }
}
