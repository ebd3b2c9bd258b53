/*
 * Drives the list by hand: promises are answered in a chosen order, to show that rows stay unique
 * and that failures lose nothing already shown.
 */
import { flushPromises } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { useWaitingFirst } from './waitingFirst'

it('shows every record once, also when an older load tells late of others that waited', async () => {
  const answers: ((waiting: { id: number }[]) => void)[] = []
  const pages = [[{ id: '1' }], [{ id: '2' }, { id: '3' }]]
  const { list, refresh, loadNext } = useWaitingFirst<{ id: string | number }>(
    () => new Promise((resolve) => answers.push(resolve)),
    async (page) => ({ rows: pages[page - 1] ?? [], total: 3 }),
  )
  refresh()
  refresh()
  // The newer load is answered first, the older one after it.
  answers[1]?.([{ id: 2 }])
  await flushPromises()
  answers[0]?.([{ id: 3 }])
  await flushPromises()
  // Page 2 brings "2" again, which is skipped although its id is text here and a number there. All
  // three received rows still count towards the total, so the list is finished.
  await loadNext()
  expect(list.rows.map(({ record, waits }) => [Number(record.id), waits])).toEqual([
    [2, true],
    [1, false],
    [3, false],
  ])
  expect(list.finished).toBe(true)
})

it('shows what waits also when the other records are lost', async () => {
  const lost = () => Promise.reject(new Error('offline'))
  const { list, loadNext } = useWaitingFirst(async () => [{ id: 1 }], lost)
  await loadNext()
  expect(list).toMatchObject({ rows: [{ record: { id: 1 }, waits: true }], failed: true, finished: false })
})
