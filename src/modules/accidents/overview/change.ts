import { figureOf } from '@/common/utils/figureOf'
import { textOf } from '@/common/utils/textOf'

type Figure = string | number | null | undefined

/** A rate comes as text, such as "+25%". */
const numberIn = (text: Figure) => figureOf(/[-+]?\d+(\.\d+)?/.exec(textOf(text))?.[0])

/** How a figure has changed since the year before, and which way, if any, by the first of `signs` that tells it. */
export function changeOf(difference: Figure, unit: string, rate: Figure, signs: Figure[]) {
  const known = figureOf(difference)
  const sign = signs.map(numberIn).find(Boolean)
  return {
    text: `${known === undefined ? '--' : Math.abs(known)}${unit}/${textOf(rate) || '--'}`,
    isRise: sign === undefined ? undefined : sign > 0,
  }
}
