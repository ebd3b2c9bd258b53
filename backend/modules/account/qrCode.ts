import { count } from '../../world'
import { png } from './png'

/** One size of code is enough for any address of a sample server: version 5 with the weakest correction. */
const SIZE = 37
const DATA = 108
const CHECK = 26
/** The same for all codes of this correction and pattern. */
const FORMAT = 0b111011111000100
/** The small square that keeps a phone's camera straight. */
const ALIGNED = 30

/** Products in the field of 256 elements over which the check bytes are reckoned. */
function times(one: number, other: number) {
  let product = 0
  for (let bit = 7; bit >= 0; bit--) {
    product = (product << 1) ^ ((product >> 7) * 0x11d)
    if ((other >> bit) & 1) product ^= one
  }
  return product
}

/** What is left of the data once they are divided by (x - 1)(x - 2)(x - 4)… */
function checkBytes(data: number[]) {
  let divisor = [1]
  for (let index = 0, root = 1; index < CHECK; index++, root = times(root, 2))
    divisor = [...divisor, 0].map((factor, place) => factor ^ times(divisor[place - 1] ?? 0, root))
  const rest = [...data, ...count(CHECK, () => 0)]
  data.forEach((_, start) => {
    const lead = rest[start] ?? 0
    divisor.forEach((factor, place) => {
      rest[start + place] = (rest[start + place] ?? 0) ^ times(factor, lead)
    })
  })
  return rest.slice(data.length)
}

/** Bytes (mode 4), their number, the text, and padding up to the end. */
function bitsOf(text: string) {
  const bytes = [...Buffer.from(text)]
  if (bytes.length > DATA - 2) throw new Error(`too long for a code: ${text}`)
  const hex = `4${[bytes.length, ...bytes].map((byte) => byte.toString(16).padStart(2, '0')).join('')}0`
  const written = [...Buffer.from(hex, 'hex')]
  const data = [...written, ...count(DATA - written.length, (index) => (index % 2 ? 0x11 : 0xec))]
  return [...data, ...checkBytes(data)].flatMap((byte) => count(8, (bit) => (byte >> (7 - bit)) & 1))
}

/** The dots that are the same in each code: 1 or 0, and nothing where the text goes. */
function fixedDot(x: number, y: number) {
  const [right, low] = [x > SIZE - 9, y > SIZE - 9]
  if ((x < 9 || right) && (y < 9 || low) && !(right && low)) {
    if (x === 8 || y === 8) return formatDot(x, y)
    const away = Math.max(Math.abs(x - (right ? SIZE - 4 : 3)), Math.abs(y - (low ? SIZE - 4 : 3)))
    return Number(away !== 2 && away !== 4)
  }
  const off = Math.max(Math.abs(x - ALIGNED), Math.abs(y - ALIGNED))
  if (off < 3) return Number(off !== 1)
  if (x === 6 || y === 6) return Number((x + y) % 2 === 0)
  return undefined
}

/** The format stands there twice: around the first corner, and beside the two others. */
function formatDot(x: number, y: number) {
  if (x === 6 || y === 6) return 1
  if (x === 8 && y === SIZE - 8) return 1
  const bit = (place: number) => (FORMAT >> place) & 1
  if (x === 8) return bit(y < 6 ? y : y < 9 ? y - 1 : y - SIZE + 15)
  return bit(x > 8 ? SIZE - 1 - x : x === 7 ? 8 : 14 - x)
}

/** A code that a phone's camera reads as this text. */
export function qrCode(text: string, dot = 8) {
  const bits = bitsOf(text)
  const dots = count(SIZE, (y) => count(SIZE, (x) => fixedDot(x, y)))
  // In pairs of columns from the right, up and down in turn; the column of the ruler is left out.
  let next = 0
  for (let pair = 0; pair < (SIZE - 1) / 2; pair++) {
    const right = SIZE - 1 - 2 * pair
    const column = right > 6 ? right : right - 1
    for (let step = 0; step < SIZE; step++) {
      const y = pair % 2 ? step : SIZE - 1 - step
      for (const x of [column, column - 1]) {
        const row = dots[y] ?? []
        if (row[x] === undefined) row[x] = (bits[next++] ?? 0) ^ Number((x + y) % 2 === 0)
      }
    }
  }
  const margin = 4
  const at = (pixel: number) => Math.floor(pixel / dot) - margin
  const width = (SIZE + 2 * margin) * dot
  return png(width, width, (x, y) => dots[at(y)]?.[at(x)] === 1)
}
