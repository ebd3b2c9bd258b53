/** Takes two decimals and no more, while the number is typed: nothing is rounded. */
export const cutDecimals = (text: string) => /^-?\d*(\.\d{0,2})?/.exec(text)?.[0] ?? ''
