/** Whole numbers, beside what stands before and after a value of a JSON text. */
const LONG = /(^|[:,[])(\s*)(-?\d{16,})(?=\s*(?:[,\]}]|$))/g

/** How many quotes of a JSON text begin or end a string between two places outside of an escape. */
function quotesIn(json: string, from: number, to: number) {
  let quotes = 0
  for (let at = json.indexOf('"', from); at !== -1 && at < to; at = json.indexOf('"', at + 1)) {
    let before = at
    while (json[before - 1] === '\\') before -= 1
    if ((at - before) % 2 === 0) quotes += 1
  }
  return quotes
}

/**
 * Some services send ids as numbers of 19 digits, which JavaScript would round to the id of another record. In the text
 * that this gives back they are strings.
 */
export function longNumbersAsText(json: string) {
  let quotes = 0
  let counted = 0
  return json.replace(LONG, (found, before: string, gap: string, digits: string, place: number) => {
    quotes += quotesIn(json, counted, place)
    counted = place
    return quotes % 2 || Number.isSafeInteger(Number(digits)) ? found : `${before}${gap}"${digits}"`
  })
}
