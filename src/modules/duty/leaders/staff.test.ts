/*
 * Checks the set logic behind the department boxes: what a tap leaves chosen and which mark each
 * box then shows.
 */
import { expect, it } from 'vitest'
import { afterTap, hasAll, hasSome } from './staff'

const people = (...ids: (string | number)[]) => ids.map((userId) => ({ userId }))
const [first, second, everybody] = [people('a', 'b'), people('c', 'd'), people('a', 'b', 'c', 'd')]
/**
 * Asks hasAll first, so an empty box counts as 'all'.
 */
const markOf = (...box: Parameters<typeof hasAll>) => (hasAll(...box) ? 'all' : hasSome(...box) ? 'some' : 'none')

// Each letter is one id, as a Set made from a string splits it. With 'c' chosen, a tap on a and b
// leaves 'abc': the first box is full, the second lacks d, and so does the box of everybody.
it.each([
  ['c', first, 'abc', ['all', 'some', 'some']],
  ['c', second, 'cd', ['none', 'all', 'some']],
  ['abc', everybody, 'abcd', ['all', 'all', 'all']],
  ['abcd', everybody, '', ['none', 'none', 'none']],
  ['abcd', people('d'), 'abc', ['all', 'some', 'some']],
])('with %s chosen, a tap on the box of %j leaves %s', (chosen, tapped, left, boxes) => {
  const next = afterTap(new Set(chosen), tapped)
  expect([...next].sort().join('')).toBe(left)
  expect([first, second, everybody].map((box) => markOf(next, box))).toEqual(boxes)
})

it('ticks the box of a department without people', () => expect(hasAll(new Set(), [])).toBe(true))

// The id 7 and the id '7' must become the same text, or the second tap would add him again instead
// of taking him out.
it('knows somebody of two departments by his id, whatever its type', () => {
  const chosen = afterTap(new Set(), people('7'))
  expect(hasAll(chosen, people(7))).toBe(true)
  expect(afterTap(chosen, people(7)).size).toBe(0)
})
