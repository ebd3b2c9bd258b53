import { computed, type Ref } from 'vue'
import { router } from '@/common/router/router'
import { field, moduleStore } from '@/common/store/moduleStore'

/** How a list screen leaves its state in a store while a detail is open. */
export interface KeptPair<State = object> {
  isLive: boolean
  keepQuery: Partial<State>
}

export const notKept: KeptPair = { isLive: false, keepQuery: {} }

export const entry = () => Number(router.options.history.state.position)
/** Whether this is a step back: then another screen was opened from this entry. */
export const isReturn = () => Boolean(router.options.history.state.forward)

const useScreens = moduleStore('Screens', {
  /** What each screen left, by the name of its route. */
  left: field('SET_LEFT', {} as Record<string, KeptPair>),
})

function placeOfScreen() {
  const screens = useScreens()
  const name = String(router.currentRoute.value.name)
  return computed({
    get: () => screens.left[name] ?? notKept,
    set: (pair) => screens.SET_LEFT({ ...screens.left, [name]: pair }),
  })
}

interface Left {
  entry: number
  /** The same screen may stand further back in the history as well. This is what it left there. */
  before: KeptPair
}

/**
 * What the screen left when it opened a detail, for the step back to it. A screen that is entered in any other way
 * starts afresh. `keep` is called before the detail opens. The state is kept in `place`, where the module's store has a
 * field for it.
 */
export function useKeptState<State extends object>(place: Ref<KeptPair> = placeOfScreen()) {
  const pair = place.value
  const left = pair.isLive ? (pair.keepQuery as State & Left) : undefined
  const own = isReturn() && left?.entry === entry() ? left : undefined
  const isFurtherBack = left !== undefined && left.entry < entry()
  const before = own?.before ?? (isFurtherBack ? pair : notKept)
  place.value = before
  return {
    kept: own,
    keep(state: State) {
      const keepQuery: State & Left = { ...state, entry: entry(), before }
      place.value = { isLive: true, keepQuery }
    },
  }
}

let changes = 0
/** Called after a record has changed. */
export function listsChanged() {
  changes += 1
}

/**
 * The same for a list of records. Once any record has changed, the list starts afresh on the way back too: it would show
 * what is no longer so.
 */
export function useKeptList<State extends object>(place?: Ref<KeptPair>) {
  const { kept, keep } = useKeptState<State & { changes: number }>(place)
  return {
    kept: kept?.changes === changes ? kept : undefined,
    keep: (state: State) => keep({ ...state, changes }),
  }
}
