import { ReactiveEffect, type Ref } from 'vue'

/** How long, in milliseconds, nothing changes before it is written down. */
const PAUSE = 1000

/**
 * How often somebody has tapped or typed. What changes in a form before that, the app has filled in by itself. While a
 * request blocks the screen, taps reach nothing but the page.
 */
let touches = 0
function noticeTouch({ target }: Event) {
  if (target !== document.body && target !== document.documentElement) touches += 1
}
for (const touch of ['click', 'input']) window.addEventListener(touch, noticeTouch, true)

/**
 * Notices what the user changes, and stores the whole as text once nothing changes any more: for each key that is pressed
 * it would be too much.
 */
export function followChanges(written: Ref<unknown>, store: () => void) {
  const touchesBefore = touches
  const text = new ReactiveEffect(() => JSON.stringify(written.value))
  let timer: ReturnType<typeof setTimeout> | undefined
  let isTyped = false
  function stop() {
    clearTimeout(timer)
    timer = undefined
  }
  text.scheduler = () => {
    stop()
    isTyped ||= touches > touchesBefore
    timer = setTimeout(storeNow, PAUSE)
  }
  function storeNow() {
    if (!timer) return
    stop()
    if (isTyped) store()
  }
  return {
    opening: text.run() as string,
    text: () => text.run() as string,
    isTyped: () => isTyped,
    /** What was restored he has typed as well. */
    countAsTyped() {
      isTyped = true
    },
    storeNow,
    /** Neither is anything left to store. */
    forget() {
      stop()
      isTyped = false
    },
  }
}
