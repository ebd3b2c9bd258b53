import { figureOf } from './figureOf'
import { textOf } from './textOf'

const LEAST = 0.01

/**
 * A figure that no screen has a format for, with two decimals at most: services send what they have divided. One too small
 * for them says so, since it must not read 0. Texts stay, and "--" stands for nothing.
 */
export function shortFigure(value: unknown) {
  const text = textOf(value).trim()
  const figure = figureOf(text)
  if (figure === undefined) return text || '--'
  const rounded = Number(figure.toFixed(2))
  if (rounded === figure) return text
  if (rounded) return String(rounded)
  return figure > 0 ? `<${LEAST}` : `>-${LEAST}`
}
