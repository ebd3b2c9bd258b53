import { expect, it } from 'vitest'
import { jsonLines } from './jsonLines'

const shown = (value: unknown, turned: object[] = []) =>
  jsonLines(value, new Set(turned)).map(({ depth, name, text }) => [depth, name, text].join(' '))

it('tells data line by line, whatever they are', () => {
  expect(shown({ b: [3, null], a: '<b>"1"', c: {} })).toEqual([
    '1  {3}',
    '2 a "<b>\\"1\\""',
    '2 b [2]',
    '3 0 3',
    '3 1 null',
    '2 c {}',
  ])
  expect([undefined, null, 0, 'x'].flatMap((value) => shown(value))).toEqual(['1  --', '1  null', '1  0', '1  "x"'])
})

it('opens five levels by itself, and the others at a tap', () => {
  const sixth = { seventh: 1 }
  const data = { 2: { 3: { 4: { 5: { 6: sixth } } } } }
  expect(shown(data).pop()).toBe('6 6 {1}')
  expect(shown(data, [sixth]).pop()).toBe('7 seventh 1')
  expect(shown(data, [data])).toEqual(['1  {1}'])
})
