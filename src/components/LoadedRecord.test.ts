/*
 * Loads a record, lets later loads fail and checks what stays on the page. A failure leaves the
 * old record below a notice, and a tap on that loads again.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { toast } from '@/common/toast'
import LoadedRecord from './LoadedRecord.vue'

it('says in its place that a record could not be brought up to date, and does so on a tap', async () => {
  const fail = vi.spyOn(toast, 'fail')
  // The first load succeeds and the second, set off by the new version, fails. Further outcomes
  // are queued right before the tap that uses them up.
  const load = vi
    .fn<() => Promise<string>>()
    .mockResolvedValueOnce('审批中')
    .mockRejectedValueOnce(new Error('offline'))
  const shown = mount(LoadedRecord, {
    props: { load, version: 0 },
    slots: { default: ({ record }: { record: unknown }) => String(record) },
  })
  await flushPromises()
  expect(shown.text()).toBe('审批中')

  await shown.setProps({ version: 1 })
  await flushPromises()
  expect(shown.text()).toBe('数据未能更新，点击重试审批中')
  // A refresh that nobody tapped for fails without a toast.
  expect(fail).not.toHaveBeenCalled()

  load.mockRejectedValueOnce(new Error('系统维护中'))
  await shown.get('.van-notice-bar').trigger('click')
  await flushPromises()
  expect(fail, 'who asks himself learns why').toHaveBeenCalledOnce()

  load.mockResolvedValue('已审批')
  await shown.get('.van-notice-bar').trigger('click')
  await flushPromises()
  expect(shown.text()).toBe('已审批')
})
