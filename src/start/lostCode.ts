import { toast } from '@/common/toast'
import { WORKER_LOST } from '@/components/startWorker'

/** So soon after a new start, in milliseconds, the user is told to try again: his last tap was lost with the old page. */
const JUST_NOW = 10_000

const lost = new Set<string>()

/** Whether the server's page begins with other code than this one. What names no code at all isn't this app's page. */
async function isUpdated() {
  const newest = await fetch(location.href, { cache: 'no-store' })
    .then((answer) => (answer.ok ? answer.text() : ''))
    .catch(() => '')
  const own = [...document.querySelectorAll('script[type="module"][src*="assets/"]')]
  return /assets\/[^"]+\.js"/.test(newest) && own.some((code) => !newest.includes(code.getAttribute('src') ?? ''))
}

/**
 * An update takes the former code off the server. And older web views never load code again that was lost once: each later
 * try fails at once. Both ask for a new page. It begins where the user is, with his session and what he has written.
 */
export function healLostCode() {
  if (Date.now() - Number(sessionStorage.getItem('begunAnew')) < JUST_NOW) toast.hint('页面已重新加载，请再试一次')
  window.addEventListener('vite:preloadError', async ({ payload }) => {
    const url = /https?:\S+/.exec(payload.message)?.[0]
    if (!url) {
      // WebKit doesn't say which file it was.
      if (await isUpdated()) await window.beginAnew()
      return
    }
    const isLostAgain = lost.has(url)
    lost.add(url)
    const status = await window.statusOf(url)
    if (status === 404 || (isLostAgain && status === 200)) await window.beginAnew()
  })
  window.addEventListener(WORKER_LOST, async ({ detail: url }) => {
    if ((await window.statusOf(url)) === 404) await window.beginAnew()
  })
}
