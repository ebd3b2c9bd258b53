import { ReactiveEffect, type Ref } from 'vue'

/** How long, in milliseconds, nothing has changed when it is written down. */
const PAUSE = 1000

/**
 * How often somebody has tapped or typed. What changes in a form before that was filled in by the app itself. While a
 * request blocks the screen, taps reach only the page, and don't count.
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
    /** For a draft that was restored: its writer typed it earlier. */
    countAsTyped() {
      isTyped = true
    },
    storeNow,
    /** Begins anew: nothing has been typed, and nothing waits to be stored. */
    forget() {
      stop()
      isTyped = false
    },
  }
}
