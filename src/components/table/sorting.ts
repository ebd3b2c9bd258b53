import { figureOf } from '@/common/utils/figureOf'

/** A column of figures, by the field that holds them. */
export interface FigureColumn {
  title: string
  field: string
  isSortable?: boolean
}

export interface Sorting {
  field: string
  direction: 1 | -1
}

/** The rows by one figure, upwards or downwards; an absent one counts as none. */
export const sortedBy = <Row extends object>(rows: Row[], { field, direction }: Sorting) => {
  const figureIn = (row: Row) => figureOf((row as Record<string, unknown>)[field]) ?? 0
  return [...rows].sort((one, other) => direction * (figureIn(one) - figureIn(other)))
}
