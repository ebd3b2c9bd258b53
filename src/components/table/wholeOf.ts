import { figureOf } from '@/common/utils/figureOf'

/** The sum, each as a whole number; nothing where one is missing: the sum of the others would be a wrong one. */
export function wholeOf(figures: unknown[]) {
  const sum = figures.reduce((whole: number, figure) => whole + Math.round(figureOf(figure) ?? Number.NaN), 0)
  return Number.isNaN(sum) ? undefined : sum
}
