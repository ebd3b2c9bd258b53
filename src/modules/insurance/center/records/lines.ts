import { twoDecimals } from '@/common/utils/decimals'
import { figureOf } from '@/common/utils/figureOf'
import { shortText } from '@/common/utils/shortFigure'
import { textOf } from '@/common/utils/textOf'

/**
 * A line of a record: its label, the field with its value, and the text that stands there where the record has nothing.
 * Services also send "" and 0 for nothing.
 */
export type Line<Content> = [
  label: string,
  value: keyof Content | ((content: Content) => string),
  unset?: string,
  write?: (value: unknown) => string,
]

/** To the cent. What is no number stays as it was sent: it would read 0.00. */
export const amountOf = (value: unknown) => (figureOf(value) === undefined ? textOf(value) : twoDecimals(textOf(value)))
export const amountOrZero = (value: unknown) => (textOf(value) === '0' ? '0' : amountOf(value))

/** A figure with what it counts; nothing where there is none. */
export const inUnit = (unit: string) => (value: unknown) => textOf(value) && `${shortText(value)}${unit}`

/** The line of an amount, score or count. It may be 0, but what a service leaves out must never read 0. */
export const figure = <Content>(label: string, field: keyof Content, write = shortText): Line<Content> => [
  label,
  field,
  undefined,
  (value) => write(value) || '--',
]

const isNothing = (value: unknown) => ['', '0'].includes(textOf(value).trim())

export const linesOf = <Content>(lines: Line<Content>[], content: Content) =>
  lines.map(([label, field, unset, write = textOf]): [string, string] => {
    if (typeof field === 'function') return [label, field(content)]
    const value = content[field]
    return [label, unset !== undefined && isNothing(value) ? unset : write(value)]
  })
