/** Only `false` and 0 switch something off: callers also leave the flag out. */
export const isOff = (flag: unknown) => flag === 0 || flag === false
