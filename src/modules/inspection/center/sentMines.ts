import type { Mine } from './api'

interface Draft {
  mines: Mine[]
  /** The mines for which it has gone out, by their codes. */
  sentMines?: string[]
}

/** Those of a draft that goes out now: after a lost answer its writer may choose another mine. */
export const sentMinesOf = ({ mines, sentMines = [] }: Draft) => [
  ...new Set([...sentMines, ...mines.map(({ code }) => code)]),
]
