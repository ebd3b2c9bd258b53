/** How soon after each other, in milliseconds, one hurried finger taps twice. */
const TOGETHER = 300
/** How near to each other, in pixels, one hurried finger taps twice. */
const NEAR = 25

/**
 * The second of two such taps is meant for what the first one hit, not for what has come into its place since: it would
 * leave the form below as well, or choose from a list that nobody has read yet.
 */
export function dropStrayTaps() {
  let last = { time: Number.NEGATIVE_INFINITY, x: 0, y: 0, target: null as EventTarget | null }

  function judge(event: MouseEvent) {
    const { timeStamp: time, clientX: x, clientY: y, target } = event
    // No finger: a script, a mouse, or the Enter key, which clicks its form's button. A tap on a label clicks its control
    // too, at the very same moment.
    const { pointerType } = event as PointerEvent
    if (!event.isTrusted || pointerType === 'mouse' || event.detail === 0 || time === last.time) return
    const again = time - last.time < TOGETHER && Math.hypot(x - last.x, y - last.y) < NEAR
    if (again && document.elementFromPoint(last.x, last.y) !== last.target) {
      event.preventDefault()
      event.stopPropagation()
    } else last = { time, x, y, target }
  }
  window.addEventListener('click', judge, true)
}
