import { expect, it, vi } from 'vitest'
import { dayLabel } from './options'

/** Web views of older iPhones read no blank between the day and the time. */
class StrictDate extends Date {
  constructor(value: string | number) {
    super(typeof value === 'string' && value.includes(' ') ? Number.NaN : value)
  }
}

it('names the day of a moment on every phone', () => {
  vi.stubGlobal('Date', StrictDate)
  expect(dayLabel('2026-03-04 08:00:00')).toBe('03-04')
  vi.unstubAllGlobals()
})
