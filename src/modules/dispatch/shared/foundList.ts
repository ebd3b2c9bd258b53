import { shallowRef } from 'vue'
import { usePagedList } from '@/components/lists/pagedList'
import type { Disposer, Found } from '../api'

/** A list of this service. With its rows come those to whom an event may be given. */
export function useFoundList<Row>(load: (page: number) => Promise<Found<Row>>) {
  const persons = shallowRef<Disposer[]>([])
  const source = usePagedList<Row>(async (page) => {
    const { list, total, personName } = await load(page)
    // A page past the end names nobody.
    if (personName?.length) persons.value = personName
    return { rows: list ?? [], total }
  })
  return { source, persons }
}
