import { shallowReactive } from 'vue'
import { unwrap } from '@/common/request/unwrap'
import { toast } from '@/common/toast'
import { latestOnly } from '../latestOnly'

export interface Page<Row> {
  rows: Row[]
  /** How many rows there are in all, where the service says so; else the first empty page is the end. */
  total?: number | string | null
  /** How many of those the service has sent, where the list shows more or fewer. */
  received?: number
  /** What else the service has counted over the whole list. */
  sums?: Sums
}
type Sums = Record<string, string | number | null | undefined>

export interface PageAnswer<Row> {
  records?: Row[] | null
  total?: Page<Row>['total']
}

/** A page as most services send it; one without rows may be null, whole or in part. */
export async function readPage<Row>(...answer: Parameters<typeof unwrap<PageAnswer<Row> | null>>) {
  const page = await unwrap(...answer)
  return { rows: page?.records ?? [], total: page?.total }
}

/** A missing total is no number, and is never reached. */
const reaches = (count: number, total: Page<unknown>['total']) => count >= Number.parseInt(String(total), 10)

/** What a list shows: enough to show it again without a request. */
export interface ListState<Row> {
  rows: Row[]
  page: number
  finished: boolean
  /** How many there are in all, where the service has said so. */
  total?: Page<Row>['total']
  /** How many of them have come. */
  received?: number
  sums?: Sums
}

/** A list that a service answers page by page, from page 1. Starts with the state given, if any. */
export function usePagedList<Row>(load: (page: number) => Promise<Page<Row>>, kept?: ListState<Row>) {
  const list = shallowReactive({
    rows: kept?.rows ?? [],
    page: kept?.page ?? 0,
    finished: kept?.finished ?? false,
    total: kept?.total,
    received: kept?.received ?? kept?.rows.length ?? 0,
    sums: kept?.sums,
    loading: false,
    refreshing: false,
    failed: false,
  })
  const begin = latestOnly()
  /** Whether no newer search has begun, and the user is still here. */
  let isLatest = begin()

  let running: Promise<void> | undefined
  function loadPage(page: number) {
    const own = takePage(page).finally(() => {
      if (running === own) running = undefined
    })
    running = own
    return own
  }

  async function takePage(page: number) {
    const isWanted = isLatest
    Object.assign(list, { loading: true, failed: false })
    const answer = await load(page).catch((error) => {
      if (isWanted()) toast.fail(error)
    })
    // A newer search has begun meanwhile: this answer belongs to words that are no longer there.
    if (!isWanted()) return
    if (answer) {
      const received = answer.received ?? answer.rows.length
      list.page = page
      list.total = answer.total
      list.sums = answer.sums
      list.rows = page === 1 ? answer.rows : [...list.rows, ...answer.rows]
      list.received = page === 1 ? received : list.received + received
      list.finished = !received || reaches(list.received, answer.total)
    }
    // A first page that failed is asked for again by a tap at the foot, whatever the list held before.
    if (!answer && page === 1) Object.assign(list, { page: 0, finished: false })
    Object.assign(list, { loading: false, refreshing: false, failed: !answer })
  }

  /** Asked for twice, it brings two pages, one after the other. */
  async function loadNext() {
    const isWanted = isLatest
    while (running) {
      await running
      if (!isWanted() || list.failed || list.finished) return
    }
    await loadPage(list.page + 1)
  }

  return {
    list,
    loadNext,

    /** Asks for the first page again; what is shown stays until it has come. */
    refresh() {
      isLatest = begin()
      return loadPage(1)
    },

    /** Begins anew with other search words: nothing of the former list is left under them. */
    restart() {
      isLatest = begin()
      Object.assign(list, { rows: [], page: 0, finished: false, total: undefined, received: 0, sums: undefined })
      return loadPage(1)
    },

    snapshot: (): ListState<Row> => ({
      rows: list.rows,
      page: list.page,
      finished: list.finished,
      total: list.total,
      received: list.received,
      sums: list.sums,
    }),
  }
}

export type PagedList<Row> = ReturnType<typeof usePagedList<Row>>
