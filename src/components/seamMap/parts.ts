import { computed, reactive } from 'vue'

interface Part {
  names: string[]
  state: 'waiting' | 'lost' | 'there'
  /** None where no further try could help. */
  retry?: () => unknown
}

/**
 * Where each part of a map stands. What is still to come or got lost looks on the map like something that isn't there,
 * and has to be told from it.
 */
export function createParts() {
  const parts = reactive(new Map<string, Part>())
  const namesOf = (state: Part['state']) =>
    computed(() => [...new Set([...parts.values()].flatMap((part) => (part.state === state ? part.names : [])))])

  /** Replaces a part with the same key. */
  function add(key: string, names: string[], retry?: () => unknown) {
    const part = reactive<Part>({ names, state: 'waiting', retry })
    parts.set(key, part)
    return part
  }

  async function load(key: string, names: string[], run: () => Promise<unknown>) {
    const part = add(key, names, () => load(key, names, run))
    try {
      await run()
      part.state = 'there'
    } catch (error) {
      part.state = 'lost'
      // Only the program's own mistakes: the failure of a request carries the user's token.
      if (error instanceof TypeError) console.error(error)
    }
  }

  return {
    add,
    load,
    drop: (key: string) => parts.delete(key),
    waiting: namesOf('waiting'),
    lost: namesOf('lost'),
    canRetry: computed(() => [...parts.values()].some(({ state, retry }) => state === 'lost' && retry)),
    retry() {
      for (const part of [...parts.values()]) if (part.state === 'lost') part.retry?.()
    },
  }
}
export type Parts = ReturnType<typeof createParts>
