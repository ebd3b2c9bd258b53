import { figureOf } from '@/common/utils/figureOf'

/** A share of 1 in percent, with two decimals at most. */
export function rateText(share: unknown) {
  const known = figureOf(share)
  return known === undefined ? '--' : `${Math.round(10_000 * known) / 100}%`
}
