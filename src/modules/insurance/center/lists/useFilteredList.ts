import { type InjectionKey, inject, onBeforeUnmount, type Ref } from 'vue'
import { router } from '@/common/router/router'
import { type KeptPair, useKeptList } from '@/components/lists/keptState'
import { type ListState, type Page, usePagedList } from '@/components/lists/pagedList'

type Filter = Record<string, string>

interface Shown<Row> {
  filter: Filter
  list: ListState<Row>
}

/** What the list of a tab page showed before the other tab was opened. */
export const LEFT_LIST: InjectionKey<{ shown?: Shown<unknown> }> = Symbol('list of a tab page')

/**
 * A list that others narrow: a home, a search, the overview. On the way back from a record it still has the filter with
 * which it began.
 */
export function useFilteredList<Row>(wanted: {
  load: (query: Record<string, string | number> & { current: number; size: string }) => Promise<Page<Row>>
  filter: Filter
  kept: Ref<KeptPair>
}) {
  const { kept, keep: keepState } = useKeptList<Shown<Row>>(wanted.kept)
  const tabPage = inject(LEFT_LIST, undefined)

  /** The list as the other tab found it, unless it is asked for something else now. */
  function behindOtherTab() {
    const left = tabPage?.shown as Shown<Row> | undefined
    return JSON.stringify(left?.filter) === JSON.stringify(wanted.filter) ? left : undefined
  }
  const before = kept ?? behindOtherTab()
  let filter = before?.filter ?? wanted.filter
  const source = usePagedList<Row>((current) => wanted.load({ ...filter, current, size: '10' }), before?.list)

  const shown = (): Shown<Row> => ({ filter, list: source.snapshot() })
  onBeforeUnmount(() => {
    if (tabPage) tabPage.shown = shown()
  })
  const keep = () => keepState(shown())
  return {
    source,
    keep,
    restart(other: Filter) {
      filter = other
      return source.restart()
    },
    /** Opens what the list leads to; the way back finds the list as it was. */
    open(path: string, query: Record<string, string> = {}) {
      keep()
      router.push({ path, query })
    },
  }
}
