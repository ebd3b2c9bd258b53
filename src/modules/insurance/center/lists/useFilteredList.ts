import { type InjectionKey, inject, onBeforeUnmount, type Ref } from 'vue'
import { router } from '@/common/router/router'
import { type KeptPair, useKeptState } from '@/components/lists/keptState'
import { type ListState, type Page, usePagedList } from '@/components/lists/pagedList'
import { useZarov } from '../store'

interface Shown<Row> {
  filter: Record<string, string>
  list: ListState<Row>
}
interface Kept<Row> extends Shown<Row> {
  /** What had been handed over to the list when it was loaded. */
  handedOver: string
}

/** What the list of a tab page showed before the other tab was opened. Asked for the same, it goes on with that. */
export const LEFT_LIST: InjectionKey<{ shown?: Shown<unknown> }> = Symbol('list of a tab page')

export interface InsuranceList<Row> {
  load: (query: Record<string, string | number> & { current: number; size: string }) => Promise<Page<Row>>
  /** What narrows the list; of two that name the same, the later one wins. */
  sources: object[]
  kept: Ref<KeptPair>
}

/**
 * A list that others narrow: a home, a search, the overview. It goes on with the request with which it began, also behind
 * a record that was opened from it; what was handed over since then begins a new one.
 */
export function useFilteredList<Row>({ load, sources, kept: place }: InsuranceList<Row>) {
  const store = useZarov()
  const handedOverNow = () => JSON.stringify([store.home_statics_search, store.report_statics])
  const filterOf = (all: object[]): Record<string, string> => Object.assign({}, ...all)
  let handedOver = handedOverNow()
  const asked = filterOf(sources)
  const { kept, keep: keepState } = useKeptState<Kept<Row>>(place)
  const tabPage = inject(LEFT_LIST, undefined)

  function shownBefore(): Shown<Row> | undefined {
    if (kept) return kept.handedOver === handedOver ? kept : undefined
    const left = tabPage?.shown as Shown<Row> | undefined
    return JSON.stringify(left?.filter) === JSON.stringify(asked) ? left : undefined
  }
  const before = shownBefore()
  let filter = before?.filter ?? asked
  const source = usePagedList<Row>((current) => load({ ...filter, current, size: '10' }), before?.list)
  onBeforeUnmount(() => {
    if (tabPage) tabPage.shown = { filter, list: source.snapshot() }
  })

  const keep = () => keepState({ filter, handedOver, list: source.snapshot() })
  return {
    source,
    keep,
    /** Begins anew, narrowed by these alone. */
    restart(others: object[]) {
      filter = filterOf(others)
      handedOver = handedOverNow()
      return source.restart()
    },
    /** What the list leads to; the way back finds it as it was. */
    open(path: string, query: Record<string, string> = {}) {
      keep()
      router.push({ path, query })
    },
  }
}
