import { expect, it } from 'vitest'
import { changeOf } from './change'

it.each([
  [2, '25%', '2起/25%', true],
  ['-2', '-40%', '2起/-40%', false],
  [0, '0%', '0起/0%', undefined],
  // Too little for the rate.
  [1, '0%', '1起/0%', true],
  // The year before had none, so that there is no rate.
  [3, '--', '3起/--', true],
  [undefined, null, '--起/--', undefined],
])('a difference of %s and a rate of %s read %s', (difference, rate, text, isRise) => {
  expect(changeOf(difference, '起', rate, [rate, difference])).toEqual({ text, isRise })
})
