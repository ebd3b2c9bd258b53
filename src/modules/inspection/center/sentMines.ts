import type { Mine } from './api'

interface Draft {
  mines: Mine[]
  /** The codes of the mines that the draft was sent for. */
  sentMines?: string[]
}

/** Adds the mines of this try to those of earlier ones: after a lost answer the writer may choose another mine. */
export const sentMinesOf = ({ mines, sentMines = [] }: Draft) => [
  ...new Set([...sentMines, ...mines.map(({ code }) => code)]),
]
