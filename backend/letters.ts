import { pinyin } from 'pinyin-pro'

const letters = new Map<string, string>()

/** Under which letter a name stands. */
export function letterOf([first = '']: string) {
  const letter = letters.get(first) ?? pinyin(first, { pattern: 'first', toneType: 'none' }).toUpperCase()
  letters.set(first, letter)
  return letter
}

/** Records by the letter of their names, as lists with an index want them. */
export function byLetter<Row>(rows: Row[], nameOf: (row: Row) => string) {
  const groups = new Map<string, Row[]>()
  for (const row of rows) {
    const letter = letterOf(nameOf(row))
    const group = groups.get(letter)
    if (group) group.push(row)
    else groups.set(letter, [row])
  }
  return [...groups].sort(([one], [other]) => one.localeCompare(other)).map(([title, list]) => ({ title, list }))
}
