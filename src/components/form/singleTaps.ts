const DOUBLE_TAP = 500

/**
 * Tells a tap from the second half of a double tap. That half would take the next entry, which has moved up under the
 * finger.
 */
export function singleTaps() {
  let last = -DOUBLE_TAP
  return ({ timeStamp }: Pick<Event, 'timeStamp'>) => {
    const isSingle = timeStamp - last >= DOUBLE_TAP
    if (isSingle) last = timeStamp
    return isSingle
  }
}
