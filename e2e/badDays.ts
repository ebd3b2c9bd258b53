/** Answers as odd services may send them. Each function takes a good answer and returns a spoilt copy. */

type Fields = Record<string, unknown>

const isRecord = (value: unknown): value is Fields => typeof value === 'object' && value !== null

/** Changes every single value, however deep it lies. */
const eachValue =
  (change: (value: unknown) => unknown) =>
  (value: unknown): unknown => {
    if (Array.isArray(value)) return value.map(eachValue(change))
    if (!isRecord(value)) return change(value)
    return Object.fromEntries(Object.entries(value).map(([name, inner]) => [name, eachValue(change)(inner)]))
  }

/** Reports to the console if a screen draws it as markup, even where the page's policy stops the script. */
const MARKUP = `<img src=x onerror="console.error('markup has run')">`

/** Whole pages have a test of their own: the browser reports a handler that is read to be dropped as well. */
const isText = (value: unknown): value is string =>
  typeof value === 'string' && /\p{Script=Han}/u.test(value) && !value.startsWith('<html>')

export const withMarkup = eachValue((value) => (isText(value) ? value + MARKUP : value))

/** Numbers and flags become text, and digits become a number where nothing gets lost: "00" stays. */
export const otherTypes = eachValue((value) => {
  if (typeof value === 'number' || typeof value === 'boolean') return String(value)
  const isSame = String(Number(value)) === value && Number.isFinite(Number(value))
  return isSame ? Number(value) : value
})

/**
 * Every other value of a record is null. Neighbours in a list lack different ones, so that a single turn leaves out each
 * field somewhere; in the second turn lists are empty, single records lack their other half, and single values all.
 */
export function withGaps(turn: 1 | 2) {
  function hollow(value: unknown, missing: number): unknown {
    if (Array.isArray(value)) return turn === 2 ? [] : value.map((row, index) => hollow(row, index % 2))
    if (!isRecord(value)) return value
    const fields = Object.entries(value).map(([name, inner], index) => {
      const isMissing = index % 2 === missing && !(isRecord(inner) && (turn === 1 || Array.isArray(inner)))
      return [name, isMissing ? null : hollow(inner, missing)]
    })
    return Object.fromEntries(fields)
  }
  const spoil = (data: unknown) => (turn === 2 && !isRecord(data) ? null : hollow(data, turn - 1))
  return (answer: unknown) =>
    isRecord(answer) && 'code' in answer ? { ...answer, data: spoil(answer.data) } : spoil(answer)
}
