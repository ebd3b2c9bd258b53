/*
 * Checks which texts pass as phone numbers, and how much of one is masked.
 */
import { expect, it } from 'vitest'
import { PhoneNumberUtil } from './phoneNumberUtil'

it.each([
  ['13800000001', true, true],
  ['16600000001', true, true],
  ['19900000001', true, true],
  ['12800000001', true, false],
  ['1380000001', false, false],
  ['138 0000 001', false, false],
  ['+8613800000001', false, false],
])('reads %s: eleven digits %s, a mobile number %s', (text, elevenDigits, mobile) => {
  expect(PhoneNumberUtil.isPoneAvailable(text)).toBe(elevenDigits)
  expect(PhoneNumberUtil.isMobile(text)).toBe(mobile)
})

// Eight digits match only if a ninth follows: "138123456" keeps its 6, "13812345" stays whole, and
// a hyphen among the first eight prevents a match.
it.each([
  ['13812345678', '138*****678'],
  [13812345678, '138*****678'],
  ['138123456', '138*****6'],
  ['13812345', '13812345'],
  ['0871-6500119', '0871-6500119'],
])('shows %s as %s', (text, masked) => {
  expect(PhoneNumberUtil.mask(text)).toBe(masked)
})
