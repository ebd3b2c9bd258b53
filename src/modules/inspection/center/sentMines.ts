import type { Mine } from './api'

interface Draft {
  mines: Mine[]
  /** The mines for which it has gone out, by their codes. */
  sentMines?: string[]
}

/**
 * All mines that the draft was sent for, with those of this try. After a lost answer its writer may choose another
 * mine.
 */
export const sentMinesOf = ({ mines, sentMines = [] }: Draft) => [
  ...new Set([...sentMines, ...mines.map(({ code }) => code)]),
]
