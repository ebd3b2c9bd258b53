const symbols = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ'

/** A random name for something on a page. It isn't safe as a secret. */
export const generateMixed = (length: number) =>
  Array.from({ length }, () => symbols[Math.ceil(35 * Math.random())]).join('')
