import { onScopeDispose } from 'vue'

/**
 * Gives each question a signal. The next question aborts the request of the one before, and so does leaving: a long
 * curve would hold up the next.
 */
export function latestSignal() {
  let latest = new AbortController()
  onScopeDispose(() => latest.abort())
  return () => {
    latest.abort()
    latest = new AbortController()
    return latest.signal
  }
}
