import { nextTick, onMounted } from 'vue'

/** The pair of store fields in which a list screen leaves its state while a detail is open. */
export interface KeptPair<State> {
  isLive: boolean
  keepQuery: Partial<State>
  set: (isLive: boolean, keepQuery: Partial<State>) => void
}

/**
 * What the screen left when it opened a detail, for the one return that follows; a screen entered in any other way
 * starts afresh. `keep` goes before the detail opens.
 */
export function useKeptState<State extends object>(pair: KeptPair<State & { scrollTop: number }>) {
  const kept = pair.isLive ? (pair.keepQuery as State & { scrollTop: number }) : undefined
  pair.set(false, {})
  if (kept) onMounted(() => nextTick().then(() => window.scrollTo(0, kept.scrollTop)))
  return {
    kept,
    keep: (state: State) => pair.set(true, { ...state, scrollTop: window.scrollY }),
  }
}
