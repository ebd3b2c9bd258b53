import { figureOf } from '@/common/utils/figureOf'

/** The four depths of a hole, always in this order and these colours. */
export const depthColours = ['#1769d2', '#117a4f', '#9c5c00', '#6a5acd']

/** To a tenth of a metre. No hole is 0 m deep: there 0 means that nobody has entered one. */
export function roundData(depth: unknown) {
  const figure = figureOf(depth)
  return figure ? String(Math.round(10 * figure) / 10) : ''
}
