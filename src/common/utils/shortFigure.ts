import { figureOf } from './figureOf'
import { textOf } from './textOf'

const LEAST = 0.01

/**
 * A figure that no screen has a format for, with two decimals at most: services send what they have divided. One too small
 * for them says so, since it must not read 0. Other texts stay, and nothing stays nothing.
 */
export function shortText(value: unknown) {
  const text = textOf(value).trim()
  const unit = text.endsWith('%') ? '%' : ''
  const figure = figureOf(text.slice(0, text.length - unit.length))
  if (figure === undefined) return text
  const rounded = Number(figure.toFixed(2))
  // "5.10" stays, "5.100000" doesn't.
  if (rounded === figure && !/\.\d{3}/.test(text)) return text
  if (rounded || !figure) return `${rounded}${unit}`
  return `${figure > 0 ? '<' : '>-'}${LEAST}${unit}`
}

/** The same, where "--" stands for nothing. */
export const shortFigure = (value: unknown) => shortText(value) || '--'
