/*
 * Checks that long whole numbers are quoted before parsing, which would round them.
 */
import { expect, it } from 'vitest'
import { longNumbersAsText } from './longNumbers'

const ID = '1234567890123456789'

// 9007199254740991 is the largest safe integer and stays a number. Fractions and powers stay
// numbers too, and digits inside texts are untouched, even after an escaped backslash.
it.each([
  [`{"id":${ID},"ids":[ ${ID}, -${ID}]}`, { id: ID, ids: [ID, `-${ID}`] }],
  [ID, ID],
  [`{"safe":9007199254740991,"time":1798160400000}`, { safe: 9007199254740991, time: 1798160400000 }],
  [
    `{"share":0.${ID},"sum":${ID}.5,"power":${ID}e2}`,
    { share: 0.12345678901234568, sum: 1234567890123456800, power: 1.2345678901234568e20 },
  ],
  [
    JSON.stringify({ text: `"a":${ID},`, path: 'C:\\', list: `[${ID}]` }),
    { text: `"a":${ID},`, path: 'C:\\', list: `[${ID}]` },
  ],
  [`{"path":"C:\\\\","id":${ID}}`, { path: 'C:\\', id: ID }],
])('%s', (json, read) => {
  expect(JSON.parse(longNumbersAsText(json))).toEqual(read)
})
