const fields: [letters: RegExp, read: (date: Date) => number][] = [
  [/M+/, (date) => date.getMonth() + 1],
  [/d+/, (date) => date.getDate()],
  [/h+/, (date) => date.getHours()],
  [/m+/, (date) => date.getMinutes()],
  [/s+/, (date) => date.getSeconds()],
  [/q+/, (date) => Math.floor(date.getMonth() / 3) + 1],
]

/** Some services send milliseconds inside a text, such as "/Date(1588561321007)/". */
function toDate(value: unknown) {
  if (value instanceof Date) return value
  if (typeof value === 'number') return new Date(value)
  const digits = typeof value === 'string' && /[+-]?\d+/.exec(value)
  return digits ? new Date(Number(digits[0])) : undefined
}

/** Writes a moment in local time by a pattern such as "yyyy-MM-dd hh:mm:ss"; the hours are those of a 24-hour clock. */
export function dateFormat(value: unknown, pattern: string) {
  const date = toDate(value)
  if (!date) return ''
  const withYear = pattern.replace(/y+/, (letters) => String(date.getFullYear()).slice(Math.max(0, 4 - letters.length)))
  return fields
    .reduce((text, [letters, read]) => {
      const number = String(read(date))
      return text.replace(letters, (found) => (found.length > 1 ? number.padStart(2, '0') : number))
    }, withYear)
    .replace('S', String(date.getMilliseconds()))
}
