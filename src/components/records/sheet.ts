import { isTrue } from '@/common/utils/isTrue'
import { textOf } from '@/common/utils/textOf'

/** What is told of somebody or something, by the names that a service gives its fields. */
export type Told = Record<string, unknown>

/** How a value is written, whatever type it comes in. */
export type Write = (value: unknown) => string

/** A value under or beside its label. A colour only draws the eye to it. */
export type Cell = [label: string, field: string, write?: Write, colour?: string]

/** What a record is drawn with, from top to bottom. */
export type Part =
  /** Some rows depend on what others say. */
  | { rows: Cell[] | ((record: Told) => Cell[]) }
  /** Values above their labels, side by side: three in a line, or two large ones. */
  | { tiles: Cell[]; large?: boolean }
  /** A text of several lines below its label, with its own formatting. */
  | { text: [label: string, field: string] }
  | { line: (record: Told) => string }
  /** Opens to tell more of the value in its head. */
  | { fold: Cell; rows: Cell[] }

/** What to write in a cell, whose own way comes before that of its record. */
export const cellText = (record: Told, [, field, write]: Cell, usual: Write = textOf) => (write ?? usual)(record[field])

export const flag: Write = (value) => (isTrue(value) ? '是' : '否')

/** Where nothing has been told yet. */
export const orDashes: Write = (value) => textOf(value) || '--'
