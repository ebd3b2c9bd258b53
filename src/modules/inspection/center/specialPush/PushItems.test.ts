/*
 * Mounts one tab of the pushed reports, and checks the box for all rows and then the verdict on a
 * single ticked row.
 */
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import { signInForTest, startForTest } from '@/testing'
import { slencSpecialPushApi } from './api'
import PushItems from './PushItems.vue'

it('decides what is ticked, and unticks all rows with the one box', async () => {
  await startForTest('center')
  await signInForTest('何志强')
  const items = mount(PushItems, { props: { tab: 'true' }, global: { plugins: [router] }, attachTo: document.body })
  // The closing words of the list show that its rows are loaded; counting them earlier could give
  // too few.
  await vi.waitFor(() => expect(items.text()).toContain('没有更多了'))
  const rows = items.findAll('article').length
  const [all, first] = [items.find('.verdict .van-checkbox'), items.find('.tick-box input')]
  const button = (name: string) => items.findAll('button').find((found) => found.text() === name)

  // With one row ticked beforehand, the box has to add the others, not clear that one.
  await first.trigger('change')
  await all.trigger('click')
  expect(items.text()).toContain(`已选择 ${rows}`)
  await first.trigger('change')
  await all.trigger('click')
  expect(items.text()).toContain('已选择 0')

  await first.trigger('change')
  const approveAll = vi.spyOn(slencSpecialPushApi, 'approveAll')
  await button('批量不通过')?.trigger('click')
  await vi.waitFor(() => expect(items.emitted('decided')).toHaveLength(1))
  // Exactly one id is expected, so rows that were ticked and cleared before must not be sent
  // along.
  expect(approveAll).toHaveBeenCalledWith({ ids: [expect.any(String)], status: 3 })
})
