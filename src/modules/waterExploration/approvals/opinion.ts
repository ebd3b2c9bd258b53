/** How long an opinion is as the services count it: a Chinese character counts twice. */
export const getByteLength = (text: string) =>
  text.split('').reduce((length, unit) => length + (unit.charCodeAt(0) > 0xff ? 2 : 1), 0)

const LIMIT = 100
export const isTooLong = (opinion: string) => getByteLength(opinion) >= LIMIT
