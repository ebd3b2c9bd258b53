import { flushPromises, mount } from '@vue/test-utils'
import { beforeAll, expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { answer, keepScreens, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../../backend/services'
import MineList from './MineList.vue'

let services: Services
beforeAll(async () => {
  services = await startForTest('center')
  keepScreens()
  await signInForTest('周建国')
})

it('shows the mines of its maker, and none of them under another day that was refused', async () => {
  vi.spyOn(toast, 'fail').mockReturnValue()
  await router.push('/dataQualityCenter/detail?systemMakerCode=CJ02&date=2026-03-04')
  const DrawnInView = { template: '<div><slot /></div>' }
  const screen = mount(MineList, { global: { plugins: [router], stubs: { DrawnInView } } })
  await vi.waitFor(() => expect(screen.findAll('.vx-list-view')).toHaveLength(2))
  expect(screen.text()).not.toMatch(/安川矿用电子有限公司|导出报告/)

  const refusal = answer(services, '/getMinesCountList', { code: 1, msg: '系统维护中' })
  screen.getComponent({ name: 'DateChoice' }).vm.$emit('update:modelValue', '2026-03-03')
  await flushPromises()
  await vi.waitFor(() => expect(screen.text()).toContain('系统维护中重试'))
  expect(screen.text()).not.toContain('煤矿')
  refusal.mockRestore()
  await screen.get('.vx-no-result button').trigger('click')
  await vi.waitFor(() => expect(screen.findAll('.vx-list-view')).toHaveLength(2))

  await screen.get('[aria-label=搜索煤矿]').trigger('click')
  await vi.waitFor(() => expect(router.currentRoute.value.path).toBe('/dataQualityCenter/detailSearch'))
  expect(router.currentRoute.value.query).toMatchObject({ systemMakerCode: 'CJ02', date: '2026-03-03' })
})
