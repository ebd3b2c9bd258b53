import { toast } from '@/common/toast'

/** A new start that didn't help isn't tried again for so long. */
const PATIENCE = 60_000
const RESTARTED = 'restartedForCode'
const sinceRestart = () => Date.now() - Number(sessionStorage.getItem(RESTARTED))
/** Whoever has just tapped something learns what has become of it. */
const JUST_NOW = 10_000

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
