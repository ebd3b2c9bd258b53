import { shallowReactive } from 'vue'
import { messageOf, toast } from '@/common/toast'
import { latestOnly } from '../latestOnly'

/** A part of a page that comes, or fails, by itself. What comes late for a former choice shows nothing. */
export function usePart<Loaded>(call: () => Promise<Loaded>, kept?: Loaded) {
  const part: { loaded?: Loaded; failure?: string } = shallowReactive({ loaded: kept })
  const ask = latestOnly()
  let isRunning = false

  /** Answers whether it has come. */
  async function load() {
    const isLatest = ask()
    isRunning = true
    Object.assign(part, { loaded: undefined, failure: undefined })
    try {
      const loaded = await call()
      if (!isLatest()) return false
      part.loaded = loaded
      return true
    } catch (error) {
      if (!isLatest()) return false
      part.failure = messageOf(error)
      toast.fail(error)
      return false
    } finally {
      if (isLatest()) isRunning = false
    }
  }
  /** Asks for what is missing, unless it is on its way. */
  const complete = () => part.loaded || isRunning || load()
  return { part, load, complete }
}
