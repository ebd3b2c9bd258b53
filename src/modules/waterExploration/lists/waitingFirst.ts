import { type Page, type PagedList, usePagedList } from '@/components/lists/pagedList'
import type { Id } from '../api'

export interface Placed<Row> {
  record: Row
  /** Whether it waits for the user's decision. */
  waits: boolean
}

/** The records that wait for the user, and then all others page by page. */
export const useWaitingFirst = <Row extends { id: Id }>(
  loadWaiting: () => Promise<Row[]>,
  loadPage: (page: number) => Promise<Page<Row>>,
) => {
  const placed = (waits: boolean) => (record: Row) => ({ record, waits })
  const source: PagedList<Placed<Row>> = usePagedList(async (page) => {
    const isFirst = page === 1
    // Later pages skip what is shown: a late answer of an older load may know of others.
    const waiting = isFirst ? (await loadWaiting()).map(placed(true)) : source.list.rows.filter(({ waits }) => waits)
    // What waits is shown at once, and also if the other records fail to load.
    if (!source.list.page) source.list.rows = waiting
    const { rows, total } = await loadPage(page)
    const ids = new Set(waiting.map(({ record }) => String(record.id)))
    const others = rows.filter(({ id }) => !ids.has(String(id))).map(placed(false))
    return { rows: isFirst ? [...waiting, ...others] : others, received: rows.length, total }
  })
  return source
}
