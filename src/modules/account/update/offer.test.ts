/*
 * Pins how a version becomes a file name and which addresses count as web ones.
 */
import { expect, it } from 'vitest'
import { isWebAddress, packageFileName } from './offer'

it('keeps the package in its folder', () => {
  expect(packageFileName('2.4.0')).toBe('石鸮2.4.0.apk')
  expect(packageFileName(2.4)).toBe('石鸮2.4.apk')
  // Slashes, backslashes and double dots are cut out, which leaves `etcx`.
  expect(packageFileName('../..\\/etc/x')).toBe('石鸮etcx.apk')
})

it('downloads from the web alone', () => {
  expect(['https://a/b.apk', 'HTTP://a', 'file:///a', 'intent:x', undefined].map(isWebAddress)).toEqual([
    true,
    true,
    false,
    false,
    false,
  ])
})
