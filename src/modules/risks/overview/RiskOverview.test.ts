/*
 * Checks how the answer with the totals turns into two tab titles and, after a failure, into a
 * toast.
 */
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { toast } from '@/common/toast'
import { answer, signInForTest, startForTest } from '@/testing'
import RiskOverview from './RiskOverview.vue'

const services = await startForTest('mine')
await signInForTest()

// A missing count reads as dashes, but 0 stays 0. Code 1 with neither message nor data passes as
// zeros without a toast, while a message makes it a failure.
it.each([
  [{ code: 0, data: { riskCount: 0, hidCount: '7' } }, ['0', '7'], undefined],
  [{ code: 0, data: { riskCount: 12 } }, ['12', '--'], undefined],
  [{ code: 1 }, ['0', '0'], undefined],
  [{ code: 1, msg: '未接入双预控', data: null }, ['--', '--'], '未接入双预控'],
  [{ code: 500, msg: '' }, ['--', '--'], '获取数据失败'],
])('reads %j as %s', async (body, [risks, dangers], reason) => {
  const fail = vi.spyOn(toast, 'fail').mockReturnValue()
  answer(services, '/systemInfo/statistics', body)
  const overview = mount(RiskOverview, { global: { stubs: { LoadedRecord: true } } })
  const tabs = () => overview.findAll('[role=tab]').map((tab) => tab.text())
  await expect.poll(tabs).toEqual([`安全风险清单 (${risks}条)`, `隐患台账 (${dangers}条)`])
  // The toast receives the error itself, with the default text where the message was empty.
  if (reason) await expect.poll(() => fail.mock.calls).toEqual([[new Error(reason)]])
  else expect(fail).not.toHaveBeenCalled()
})
