/*
 * Drives `usePagedList` without a component, against a service that answers or fails only on
 * command. Each request lands in `calls` in the order it was made, so a test can hold answers
 * back, give them out of order, and check which page was asked for. Answering also waits until the
 * list has taken the answer in, so `list` can be read right after.
 */
import { describe, expect, it } from 'vitest'
import { type Page, usePagedList } from './pagedList'

/** A service whose answers come when the test says so. */
function slowService() {
  const calls: { page: number; answer: (page: Page<string>) => Promise<void>; fail: () => Promise<void> }[] = []
  // A timer runs only after the pending promise callbacks, so the list has finished with the
  // answer, and a waiting `loadNext` has sent its request, before the test goes on.
  const settled = () => new Promise<void>((resolve) => setTimeout(resolve))
  const load = (page: number) =>
    new Promise<Page<string>>((resolve, reject) => {
      const answer = (rows: Page<string>) => {
        resolve(rows)
        return settled()
      }
      const fail = () => {
        reject(new Error('offline'))
        return settled()
      }
      calls.push({ page, answer, fail })
    })
  return { load, calls }
}

describe('a paged list', () => {
  it('appends pages until the total is reached', async () => {
    const { load, calls } = slowService()
    const { list, loadNext } = usePagedList(load)
    loadNext()
    await calls[0]?.answer({ rows: ['a', 'b'], total: 3 })
    expect(list).toMatchObject({ rows: ['a', 'b'], finished: false, loading: false })
    loadNext()
    await calls[1]?.answer({ rows: ['c'], total: 3 })
    expect(calls[1]?.page).toBe(2)
    expect(list).toMatchObject({ rows: ['a', 'b', 'c'], finished: true })
  })

  // The total is parsed as a number: '2' and 1 are reached by two rows, '10' is not. `null` parses
  // to NaN, which no count reaches, so only an empty page would end that list.
  it.each([
    ['2', true],
    [1, true],
    ['10', false],
    [null, false],
    ['', false],
  ])('holding two rows of a total given as %j, is at its end: %s', async (total, finished) => {
    const { list, loadNext } = usePagedList(async () => ({ rows: ['a', 'b'], total }))
    await loadNext()
    expect(list.finished).toBe(finished)
  })

  it('asks for a failed page again and keeps what it shows', async () => {
    const { load, calls } = slowService()
    const { list, loadNext } = usePagedList(load, { rows: ['a'], page: 1, finished: false })
    loadNext()
    await calls[0]?.fail()
    expect(list).toMatchObject({ rows: ['a'], failed: true, finished: false })
    loadNext()
    // The failure left `page` at 1, so the same page 2 is due again. Its empty answer, without a
    // total, then ends the list.
    expect(calls[1]?.page).toBe(2)
    await calls[1]?.answer({ rows: [] })
    expect(list).toMatchObject({ rows: ['a'], failed: false, finished: true })
  })

  it('offers a failed refresh again, also below a whole list', async () => {
    const { load, calls } = slowService()
    const { list, refresh, loadNext } = usePagedList(load, { rows: ['a'], page: 2, finished: true })
    refresh()
    await calls[0]?.fail()
    // A failed first page sets `page` back to 0 and lifts `finished`, or the tap at the foot would
    // ask for page 3 instead of page 1.
    expect(list).toMatchObject({ rows: ['a'], failed: true, finished: false })
    loadNext()
    expect(calls[1]?.page).toBe(1)
  })

  it('brings two pages at two taps, and counts what it was sent rather than what it shows', async () => {
    const { load, calls } = slowService()
    const { list, loadNext } = usePagedList(load)
    loadNext()
    loadNext()
    // The second call fetches page 2; the third waits for it as well, finds the list finished at 2
    // + 1 = 3 and asks for nothing.
    loadNext()
    expect(calls).toHaveLength(1)
    await calls[0]?.answer({ rows: [], received: 2, total: 3 })
    expect(calls[1]?.page).toBe(2)
    await calls[1]?.answer({ rows: ['c'], total: 3 })
    expect(list).toMatchObject({ rows: ['c'], finished: true })
    expect(calls).toHaveLength(2)
  })

  it('drops the late answer of an older search', async () => {
    const { load, calls } = slowService()
    const { list, restart } = usePagedList(load)
    restart()
    restart()
    await calls[1]?.answer({ rows: ['new'], total: 1 })
    // The second `restart` made the first one's answer stale, so it is dropped although it comes
    // last.
    await calls[0]?.answer({ rows: ['old'], total: 1 })
    expect(list.rows).toEqual(['new'])
  })

  it('shows the old rows until the refreshed ones are there', async () => {
    const { load, calls } = slowService()
    const { list, refresh } = usePagedList(load, { rows: ['old'], page: 3, finished: true })
    refresh()
    expect(list.rows).toEqual(['old'])
    await calls[0]?.answer({ rows: ['new'], total: 5 })
    expect(list).toMatchObject({ rows: ['new'], page: 1, finished: false })
  })
})
