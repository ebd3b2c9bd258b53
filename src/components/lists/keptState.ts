import { router } from '@/common/router/router'

/** How a list screen leaves its state in a store while a detail is open. */
export interface KeptPair<State = object> {
  isLive: boolean
  keepQuery: Partial<State>
}

export const notKept: KeptPair = { isLive: false, keepQuery: {} }

export const entry = () => Number(router.options.history.state.position)
/** A step back leads to an entry from which another was opened. */
export const isReturn = () => Boolean(router.options.history.state.forward)

/** What belongs to an entry of the history, and what another entry of the same screen, further back, still waits for. */
interface Left {
  entry: number
  before: KeptPair
}

/**
 * What the screen left when it opened a detail, for the step back to it; a screen entered in any other way starts afresh.
 * `keep` goes before the detail opens.
 */
export function useKeptState<State extends object>(pair: KeptPair, set: (pair: KeptPair) => void) {
  const left = pair.isLive ? (pair.keepQuery as State & Left) : undefined
  const kept = isReturn() && left?.entry === entry() ? left : undefined
  const isFurtherBack = left !== undefined && left.entry < entry()
  const before = kept?.before ?? (isFurtherBack ? pair : notKept)
  set(before)
  return {
    kept,
    keep: (state: State) => set({ isLive: true, keepQuery: { ...state, entry: entry(), before } }),
  }
}
