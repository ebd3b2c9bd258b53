import { onScopeDispose, shallowReactive } from 'vue'
import { messageOf, toast } from '@/common/toast'

/** A part of a page that comes, or fails, by itself. What comes late for a former choice shows nothing. */
export function usePart<Loaded>(call: () => Promise<Loaded>, kept?: Loaded) {
  const part: { loaded?: Loaded; failure?: string } = shallowReactive({ loaded: kept })
  let latest = 0
  let isRunning = false
  onScopeDispose(() => latest++)

  /** Answers whether it has come. */
  async function load() {
    const own = ++latest
    isRunning = true
    Object.assign(part, { loaded: undefined, failure: undefined })
    try {
      const loaded = await call()
      if (own !== latest) return false
      part.loaded = loaded
      return true
    } catch (error) {
      if (own !== latest) return false
      part.failure = messageOf(error)
      toast.fail(error)
      return false
    } finally {
      if (own === latest) isRunning = false
    }
  }
  /** Asks for what is missing, unless it is on its way. */
  const complete = () => part.loaded || isRunning || load()
  return { part, load, complete }
}
