const symbols = '0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZ'

/** Names things on a page. It is no secret: "0" hardly ever comes up. */
export const generateMixed = (length: number) =>
  Array.from({ length }, () => symbols[Math.ceil(35 * Math.random())]).join('')
