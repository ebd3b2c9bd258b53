import { type KeptPair, useKeptState } from '@/components/lists/keptState'
import { type ListState, type Page, usePagedList } from '@/components/lists/pagedList'
import { useZarov } from '../store'

interface Kept<Row> {
  filter: Record<string, string>
  /** What had been handed over to the list when it was loaded. */
  handedOver: string
  list: ListState<Row>
}

export interface InsuranceList<Row> {
  load: (query: Record<string, string | number> & { current: number; size: string }) => Promise<Page<Row>>
  /** What narrows the list; of two that name the same, the later one wins. */
  sources: object[]
  kept: KeptPair
  setKept: (pair: KeptPair) => void
}

/**
 * A list that others narrow: a home, a search, the overview. It goes on with the request with which it began, also behind
 * a record that was opened from it; what was handed over since then begins a new one.
 */
export function useFilteredList<Row>({ load, sources, kept: pair, setKept }: InsuranceList<Row>) {
  const { home_statics_search, report_statics } = useZarov()
  const handedOver = JSON.stringify([home_statics_search, report_statics])
  const { kept: left, keep } = useKeptState<Kept<Row>>(pair, setKept)
  const kept = left?.handedOver === handedOver ? left : undefined

  const filter = kept?.filter ?? (Object.assign({}, ...sources) as Record<string, string>)
  const source = usePagedList<Row>((current) => load({ ...filter, current, size: '10' }), kept?.list)
  return { source, keep: () => keep({ filter, handedOver, list: source.snapshot() }) }
}
