import { nextTick, onMounted, type Ref } from 'vue'

/** The pair of store fields in which a list screen leaves its state while a detail is open. */
export interface KeptPair<State> {
  isLive: boolean
  keepQuery: Partial<State>
  SET_ISLIVE: (isLive: boolean) => void
  SET_KEEPQUERY: (keepQuery: Partial<State>) => void
}

/**
 * What the screen left when it opened a detail, for the one return that follows; a screen entered in any other way
 * starts afresh. `keep` goes before the detail opens. What scrolls is the page, or the `box` given.
 */
export function useKeptState<State extends object>(
  pair: KeptPair<State & { scrollTop: number }>,
  box?: Ref<HTMLElement | undefined>,
) {
  const scroller = () => box?.value ?? document.documentElement
  const kept = pair.isLive ? (pair.keepQuery as State & { scrollTop: number }) : undefined
  pair.SET_ISLIVE(false)
  pair.SET_KEEPQUERY({})
  if (kept)
    onMounted(() =>
      nextTick().then(() => {
        scroller().scrollTop = kept.scrollTop
      }),
    )
  return {
    kept,
    keep(state: State) {
      pair.SET_ISLIVE(true)
      pair.SET_KEEPQUERY({ ...state, scrollTop: scroller().scrollTop })
    },
  }
}
