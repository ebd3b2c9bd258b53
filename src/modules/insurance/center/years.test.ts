/*
 * Checks the offered years, and those that have begun, against a set clock.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { applySettings } from '@/common/config/settings'
import { sampleSettings } from '../../../../backend/settings'
import { begunYears, offeredYears } from './years'

beforeEach(() => {
  // The function returned from the hook is run by Vitest as cleanup, so the real clock is back
  // after each case.
  vi.useFakeTimers()
  return () => vi.useRealTimers()
})

it.each([
  [['2018', '2019', '2020'], 2023, '2018 2019 2020 2021 2022 2023', '2018 2019 2020 2021 2022 2023'],
  [[2025, 2026], 2026, '2025 2026', '2025 2026'],
  [['2026', '2027'], 2026, '2026 2027', '2026'],
])('with %j set, %i offers the years %s, and policies of %s', (insuranceYears, year, offered, begun) => {
  applySettings({ ...sampleSettings('http://services.test', 'center'), insuranceYears })
  // Months count from 0, so this is the first of June.
  vi.setSystemTime(new Date(year, 5, 1))
  expect([offeredYears().join(' '), begunYears().join(' ')]).toEqual([offered, begun])
})
