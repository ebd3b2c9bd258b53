/*
 * Checks that ids put into report addresses are percent-encoded, and that the report screen frames
 * an address from its route's query, but neither a script nor an empty one.
 */
import { mount } from '@vue/test-utils'
import { beforeAll, expect, it } from 'vitest'
import { router } from '@/common/router/router'
import { keepScreens, signInForTest, startForTest } from '@/testing'
import ReportView from './ReportView.vue'
import { acceptanceReport, dailyReport } from './reports'

beforeAll(async () => {
  await startForTest()
  keepScreens()
  await signInForTest()
})

it('asks for no other report than the one meant', () => {
  // Encoded, the `&` and `=` of the work id stay within `editer` and can't add a second `type`.
  expect(dailyReport('MKWSZC_HoleMeasurementReport', '2024-03-05', '7&type=x')).toBe(
    '/CSLE_REPORT/GetReport?type=mkwszc/MKWSZC_HoleMeasurementReport.cpt&time=2024-03-05&editer=7%26type%3Dx',
  )
  expect(acceptanceReport('77#1')).toMatch(/&id=77%231$/)
})

it.each([
  ['HTTPS://reports.example/a', 'HTTPS://reports.example/a'],
  ['javascript:alert(1)', undefined],
  ['', undefined],
])('frames %j as %j', async (reportUrl, src) => {
  await router.push({ path: '/reportView/index', query: { reportUrl } })
  expect(
    mount(ReportView, { global: { plugins: [router] } })
      .get('iframe')
      .attributes('src'),
  ).toBe(src)
})
