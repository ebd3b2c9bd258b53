/** A switch counts as on unless it is off in so many words: callers also leave it out, or write 0 and 1. */
export const isOff = (flag: unknown) => flag === 0 || flag === false
