import { shallowRef } from 'vue'
import { figureOf } from '@/common/utils/figureOf'
import { type PagedList, usePagedList } from '@/components/lists/pagedList'
import type { Disposer, Found } from '../api'

/** A list of this service. Its answers also name the people to whom an event can be given. */
export function useFoundList<Row extends { id: string | number }>(load: (page: number) => Promise<Found<Row>>) {
  const persons = shallowRef<Disposer[]>([])
  const source: PagedList<Row> = usePagedList<Row>(async (page) => {
    const { list, total, personName } = await load(page)
    // A page past the end names nobody.
    if (personName?.length) persons.value = personName
    const rows = list ?? []
    if (page === 1) return { rows, total }
    const hasShrunk = Number(figureOf(total)) < Number(figureOf(source.list.total))
    const slipped = hasShrunk ? await slippedBefore(page) : []
    return { rows: [...slipped, ...newOnes(rows)], total, received: rows.length }
  })

  function newOnes(rows: Row[]) {
    const known = new Set(source.list.rows.map(({ id }) => String(id)))
    return rows.filter(({ id }) => !known.has(String(id)))
  }
  /**
   * When somebody has dealt with events meanwhile, they leave the list and the others move up. Some are then on pages that
   * were loaded before, and would be missed.
   */
  async function slippedBefore(page: number): Promise<Row[]> {
    if (page === 1) return []
    const rows = (await load(page - 1)).list ?? []
    const slipped = newOnes(rows)
    const isWhole = rows.length > 0 && !slipped.length
    return isWhole ? [] : [...(await slippedBefore(page - 1)), ...slipped]
  }
  return { source, persons }
}
