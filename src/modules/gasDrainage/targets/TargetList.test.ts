/*
 * Mounts the list of targets over a single stubbed plan and compares the whole text of its entry.
 */
import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import { startForTest } from '@/testing'
import { gasApi } from '../api'
import TargetList from './TargetList.vue'

it('tells a target of 0 from one that nobody has set', async () => {
  await startForTest()
  // The count of 0 stays '0', the long fraction is cut to 86.33, and the absent holeMeasureTimes
  // becomes '---'. Without an endTime, nothing follows 至.
  const items = [{ id: 1, boreholeNum: 0, extractionCapacity: 86.33333333333333, startTime: '2022-01-01 00:00:00' }]
  vi.spyOn(gasApi, 'getTaskPlanList').mockResolvedValue({ data: { data: { items, totalCount: 1 } } } as never)
  const list = mount(TargetList, { global: { plugins: [router] }, attachTo: document.body })
  await expect.poll(() => list.text()).toContain('没有更多了')
  expect(list.get('article').text()).toBe(
    ['0预计钻孔数（个）', '86.33瓦斯抽采量(m³/min)', '---钻孔测定次数', '起止时间：2022-01-01至'].join(''),
  )
  list.unmount()
})
