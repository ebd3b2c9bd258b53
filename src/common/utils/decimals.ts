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

/** None where a figure is missing: the sum of the others would be a wrong number. */
export const completeSumOf = (figures: Figure[]) =>
  figures.some((figure) => (figure ?? '') === '') ? undefined : sumOf(figures)

export const differenceOf = (figure: Figure, less: Figure) => exact(figure).minus(exact(less)).toFixed()

export const twoDecimals = (figure: Figure) => exact(figure).toFixed(2)
