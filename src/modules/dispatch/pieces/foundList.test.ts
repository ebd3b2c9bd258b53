/*
 * Runs `useFoundList` over an array that changes between two page loads.
 */
import { expect, it } from 'vitest'
import { useFoundList } from './foundList'

it.each([
  { happens: 'three are dealt with', now: [4, 5, 6, 7], shown: [1, 2, 3, 4, 5, 6, 7] },
  { happens: 'all but the last are', now: [7], shown: [1, 2, 3, 4, 7] },
  { happens: 'a new one comes', now: [0, 1, 2, 3, 4, 5, 6, 7], shown: [1, 2, 3, 4, 5, 6, 7] },
])('misses no row and repeats none when $happens between two pages', async ({ now, shown }) => {
  let ids = [1, 2, 3, 4, 5, 6, 7]
  const { source } = useFoundList(async (page) => ({
    list: ids.slice(page * 2 - 2, page * 2).map((id) => ({ id })),
    total: String(ids.length),
  }))
  const { list, loadNext } = source
  await loadNext()
  await loadNext()
  // Pages 1 and 2 are loaded. Of [4, 5, 6, 7] page 3 is empty, so going back adds 6 and 7, then 5.
  ids = now
  while (!list.finished) await loadNext()
  expect(list.rows.map(({ id }) => id)).toEqual(shown)
})
