const REGIONS =
  '11 12 13 14 15 21 22 23 31 32 33 34 35 36 37 41 42 43 44 45 46 50 51 52 53 54 61 62 63 64 65 71 81 82 91'.split(' ')

const DAY = '(?:0\\d|1[0-2])(?:[0-2]\\d|3[01])'
const OLD = new RegExp(`^[1-9]\\d{7}${DAY}\\d{3}$`)
const NEW = new RegExp(`^[1-9]\\d{5}[1-9]\\d{3}${DAY}\\d{3}[\\dX]$`)

const WEIGHTS = [7, 9, 10, 5, 8, 4, 2, 1, 6, 3, 7, 9, 10, 5, 8, 4, 2]
/** The check character at the place that the weighted sum modulo 11 gives. */
const CHECKS = '10X98765432'
const checkOf = (number: string) =>
  CHECKS[WEIGHTS.reduce((sum, weight, place) => sum + weight * Number(number[place]), 0) % 11]

/** An identity-card number of 15 digits, or of 18 characters of which the last one checks the others (GB 11643-1999). */
export const isCard = (text: string) =>
  REGIONS.includes(text.slice(0, 2)) && (OLD.test(text) || (NEW.test(text) && text[17] === checkOf(text)))

export const isMobile = (text: string) => /^1\d{10}$/.test(text)
