/*
 * Checks that an answer which arrives after the report home was unmounted doesn't reach the shared
 * store.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { runReportApi } from './api'
import ReportHome from './ReportHome.vue'
import { useRunReport } from './store'

it('hands on no mines that arrive once it was left: they may belong to another region by then', async () => {
  let arrive = (_answer: never) => {}
  // Keeps the promise's resolve function, so that the test can answer after the unmounting.
  vi.spyOn(runReportApi, 'getCentComOrgModelVo').mockReturnValue(new Promise((resolve) => (arrive = resolve)) as never)
  const home = mount(ReportHome)
  home.unmount()
  arrive({ data: { code: 0, data: [{ mineCode: '1' }] } } as never)
  await flushPromises()
  expect(useRunReport().mineList).toBeUndefined()
})
