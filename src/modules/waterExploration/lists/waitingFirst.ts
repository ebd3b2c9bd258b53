import { type Page, usePagedList } from '@/components/lists/pagedList'
import type { Id } from '../api'

export interface Placed<Row> {
  record: Row
  /** For the user's decision. */
  waits: boolean
}

/** The records that wait for the user, and then all others page by page. */
export const useWaitingFirst = <Row extends { id: Id }>(
  loadWaiting: () => Promise<Row[]>,
  loadPage: (page: number) => Promise<Page<Row>>,
  /** They stand among all others as well. */
  comesTwice = false,
) => {
  let waiting: Row[] = []
  const isWaiting = ({ id }: Row) => waiting.some((other) => String(other.id) === String(id))
  const placed = (waits: boolean) => (record: Row) => ({ record, waits })
  return usePagedList<Placed<Row>>(async (page) => {
    if (page === 1) waiting = await loadWaiting()
    const { rows, total } = await loadPage(page)
    const others = rows.filter((row) => comesTwice || !isWaiting(row)).map(placed(false))
    return {
      rows: page === 1 ? [...waiting.map(placed(true)), ...others] : others,
      received: rows.length,
      total,
    }
  })
}
