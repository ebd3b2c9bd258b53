import { onScopeDispose } from 'vue'

/**
 * Only the latest answer counts. Called before each question, it gives back whether that is still the latest one, and its
 * screen still open.
 */
export function latestOnly() {
  let latest = 0
  onScopeDispose(() => latest++, true)
  return () => {
    const own = ++latest
    return () => own === latest
  }
}

/** For what ends late: gives back whether the component is still there. */
export const whileOpen = () => latestOnly()()
