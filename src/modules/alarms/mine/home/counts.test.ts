/*
 * Takes two cards through waiting, counting and going back to the totals, each step working on the
 * list that the one before returned.
 */
import { expect, it } from 'vitest'
import { countInAll, takeCount, waitForCount } from './counts'

const statuses = [4, 0].map((count, place) => ({ code: String(place), name: `状态${place}`, count }))
const shown = (cards: { count: unknown }[]) => cards.map(({ count }) => count)

it.each([
  [0, [null, 0], [1, 0]],
  [1, [4, null], [4, 1]],
])('shows of the chosen days only their own number, and in the end all again: card %i', (place, waiting, counted) => {
  const first = waitForCount(statuses, place)
  expect(shown(first)).toEqual(waiting)
  // Other days, before the first are counted and after.
  const last = waitForCount(takeCount(waitForCount(first, place), place, 7), place)
  // The second wait keeps the first total: card 0 returns to 4, not to the 7 counted in between.
  expect(shown(last)).toEqual(waiting)
  expect(shown(takeCount(last, place, 1))).toEqual(counted)
  expect(countInAll(last, place)).toEqual(statuses)
})

// Without waitForCount there is no `inAll`, so 3 stays.
it('leaves the number of a card whose days were never chosen', () => {
  expect(countInAll(takeCount(statuses, 0, 3), 0)[0]).toMatchObject({ count: 3 })
})
