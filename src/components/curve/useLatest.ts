import { onScopeDispose } from 'vue'

/** The signal for each question in turn: the next one ends it, and so does leaving. A long curve would hold up the next. */
export function useLatest() {
  let latest = new AbortController()
  onScopeDispose(() => latest.abort())
  return () => {
    latest.abort()
    latest = new AbortController()
    return latest.signal
  }
}
