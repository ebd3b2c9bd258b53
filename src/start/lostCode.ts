import { toast } from '@/common/toast'

/** How long, in milliseconds, the page is not started anew again after a start that didn't help. */
const PATIENCE = 60_000
const RESTARTED = 'restartedForCode'
const sinceRestart = () => Date.now() - Number(sessionStorage.getItem(RESTARTED))
/** So soon after a new start, in milliseconds, the user is told to try again: his last tap was lost with the old page. */
const JUST_NOW = 10_000

const lost = new Set<string>()

const answers = (url: string) =>
  fetch(url, { cache: 'no-store' }).then(
    ({ ok }) => ok,
    () => false,
  )

/**
 * Older web views never load code again that was lost once: each later try fails at once, until the page is a new one.
 * The new page begins where the user is, with his session and what he has written.
 */
export function healLostCode() {
  if (sinceRestart() < JUST_NOW) toast.hint('页面已重新加载，请再试一次')
  window.addEventListener('vite:preloadError', async ({ payload }) => {
    const url = /https?:\S+/.exec(payload.message)?.[0]
    if (!url) return
    if (!lost.has(url)) return void lost.add(url)
    if (sinceRestart() < PATIENCE || !(await answers(url))) return
    sessionStorage.setItem(RESTARTED, String(Date.now()))
    window.location.reload()
  })
}
