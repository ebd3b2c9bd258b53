import Big from 'big.js'

type Figure = string | number | null | undefined

/** Services and forms write numbers as text too; what is no number, or not there yet, adds nothing. */
function exact(figure: Figure) {
  try {
    return new Big(figure || 0)
  } catch {
    return new Big(0)
  }
}

/** The exact sum, which binary numbers don't have: 1.1 and 2.2 are 3.3. */
export const sumOf = (figures: Figure[]) =>
  figures.reduce((sum: Big, figure) => sum.plus(exact(figure)), new Big(0)).toFixed()

/** The sum, or nothing where a figure is missing or no number: the sum of the others would be wrong. */
export function completeSumOf(figures: Figure[]) {
  try {
    return figures.reduce((sum: Big, figure) => sum.plus(figure ?? ''), new Big(0)).toFixed()
  } catch {
    return undefined
  }
}

export const differenceOf = (figure: Figure, less: Figure) => exact(figure).minus(exact(less)).toFixed()

export const twoDecimals = (figure: Figure) => exact(figure).toFixed(2)
