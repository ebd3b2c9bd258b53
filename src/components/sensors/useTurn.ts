import { onScopeDispose, type Ref } from 'vue'

/** A web view has six connections to a service: what the user taps on meanwhile needs one at once. */
const MOST = 3

interface Turn {
  row: Ref<Element | undefined>
  begin: () => void
}
/** The rows of all lists that wait for their turn. */
const waiting = new Set<Turn>()
let running = 0

/** How far a row lies above or below the screen. */
function distanceOf({ row }: Turn) {
  const box = row.value?.getBoundingClientRect()
  return box ? Math.max(0, box.top - innerHeight, -box.bottom) : Infinity
}

function beginNext() {
  if (!waiting.size || running >= MOST) return
  const [next] = [...waiting]
    .map((turn) => ({ turn, distance: distanceOf(turn) }))
    .sort((one, other) => (one.distance === other.distance ? 0 : one.distance - other.distance))
  if (!next) return
  waiting.delete(next.turn)
  running += 1
  next.turn.begin()
}

/**
 * For what fills the rows of a list one by one: a few are asked for at a time, those on the screen first. A row asks
 * for one thing at a time. Its next question takes the former one back, and so does the end of the row: then no answer
 * comes.
 */
export function useTurn(row: Ref<Element | undefined>) {
  let takeBack = () => {}
  onScopeDispose(() => takeBack())

  return async <Answer>(ask: (signal: AbortSignal) => Promise<Answer>) => {
    takeBack()
    const asking = new AbortController()
    await new Promise<void>((begin) => {
      const turn = { row, begin }
      takeBack = () => {
        waiting.delete(turn)
        asking.abort()
      }
      waiting.add(turn)
      // All rows that come together are there by then.
      queueMicrotask(beginNext)
    })
    try {
      return await ask(asking.signal)
    } finally {
      running -= 1
      beginNext()
    }
  }
}
