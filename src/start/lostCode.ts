/** A new start that didn't help isn't tried again for so long. */
const PATIENCE = 60_000
const RESTARTED = 'restartedForCode'

const lost = new Set<string>()

const answers = (url: string) =>
  fetch(url, { cache: 'no-store' }).then(
    ({ ok }) => ok,
    () => false,
  )

/**
 * Older web views never ask again for code that was lost once: each later try fails at once, until the page is a new one.
 * It begins where the user is, with his session and what he has written.
 */
export function healLostCode() {
  window.addEventListener('vite:preloadError', async ({ payload }) => {
    const url = /https?:\S+/.exec(payload.message)?.[0]
    if (!url) return
    if (!lost.has(url)) return void lost.add(url)
    const isTooSoon = Date.now() - Number(sessionStorage.getItem(RESTARTED)) < PATIENCE
    if (isTooSoon || !(await answers(url))) return
    sessionStorage.setItem(RESTARTED, String(Date.now()))
    window.location.reload()
  })
}
