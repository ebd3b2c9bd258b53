import { expect, it } from 'vitest'
import { afterTap, hasAll } from './staff'

const people = (...ids: (string | number)[]) => ids.map((userId) => ({ userId }))
const [first, second, everybody] = [people('a', 'b'), people('c', 'd'), people('a', 'b', 'c', 'd')]

it.each([
  ['c', first, 'abc', [true, false, false]],
  ['c', second, 'cd', [false, true, false]],
  ['abc', everybody, 'abcd', [true, true, true]],
  ['abcd', everybody, '', [false, false, false]],
  ['abcd', people('d'), 'abc', [true, false, false]],
])('with %s chosen, a tap on the box of %j leaves %s', (chosen, tapped, left, boxes) => {
  const next = afterTap(new Set(chosen), tapped)
  expect([...next].sort().join('')).toBe(left)
  expect([first, second, everybody].map((box) => hasAll(next, box))).toEqual(boxes)
})

it('ticks the box of a department without people', () => expect(hasAll(new Set(), [])).toBe(true))

it('knows somebody of two departments by his id, whatever its type', () => {
  const chosen = afterTap(new Set(), people('7'))
  expect(hasAll(chosen, people(7))).toBe(true)
  expect(afterTap(chosen, people(7)).size).toBe(0)
})
