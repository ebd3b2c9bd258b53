import { expect, it } from 'vitest'
import { rateText } from '@/modules/networking/shared/rateText'
import { rankText } from './ranks'

it('numbers the places with two digits at least', () => {
  expect([0, 8, 9, 99].map(rankText)).toEqual(['01', '09', '10', '100'])
})

it.each([
  [0.5, '50%'],
  [0.98765, '98.77%'],
  ['0', '0%'],
  [null, '--'],
])('writes a share of %s as %s', (share, text) => expect(rateText(share)).toBe(text))
