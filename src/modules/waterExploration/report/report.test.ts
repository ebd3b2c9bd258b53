/*
 * Checks the month that the drilling report starts with, and that a late answer for an earlier
 * choice doesn't replace the sums of the present one. For the latter the answers are held back and
 * released in reverse order.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import VxTabSelect from '@/components/form/VxTabSelect.vue'
import { signInForTest, startForTest } from '@/testing'
import { type DrillholeReport, tanshuiApi } from '../api'
import DrillingReport from './DrillingReport.vue'
import { monthAround } from './days'

// Day 0 of the next month is the last of this one: for February 2024 that is the 29th, and for
// December month 12 runs over into the next year.
it.each([
  ['2024-02-15', '2024-02-01', '2024-02-29'],
  ['2025-11-03', '2025-11-01', '2025-11-30'],
  ['2025-12-31', '2025-12-01', '2025-12-31'],
])('begins on %s with the days from %s to %s', (today, start, end) => {
  expect(monthAround(new Date(`${today}T23:30:00`))).toEqual({ start, end })
})

it('shows the sums that came, and none of a face that was chosen before', async () => {
  await startForTest()
  await signInForTest()
  const waiting: ((report: DrillholeReport) => void)[] = []
  vi.spyOn(tanshuiApi, 'getTunneldesignGettunnels').mockResolvedValue({ data: { data: [] } } as never)
  vi.spyOn(tanshuiApi, 'getDrillholeHoleOrgName').mockImplementation(
    () => new Promise((resolve) => waiting.push((data) => resolve({ data: { data } } as never))),
  )
  const report = mount(DrillingReport, { global: { plugins: [router] } })
  const sums = () => report.findAll('.sums dd').map((sum) => sum.text())
  report.getComponent(VxTabSelect).vm.$emit('update:value', '3105')
  // The first request went out on mounting, the second when 3105 was chosen.
  const [all, one] = waiting

  one?.({
    designHoleDistanceSum: 12,
    reportHoleDistanceSum: '3.14159',
    checkHoleDistanceSum: 0,
    drillholeDtos: { totalCount: 1, list: [{ workName: '3105运输顺槽' }] },
  })
  await flushPromises()
  all?.({ designHoleDistanceSum: 99 })
  await flushPromises()
  // The late 99 has changed nothing. A sum that didn't come reads "--", one that came as 0 reads
  // "0.00".
  expect(sums()).toEqual(['12.00', '3.14', '--', '0.00'])
  expect(report.text()).toContain('3105运输顺槽')
})
