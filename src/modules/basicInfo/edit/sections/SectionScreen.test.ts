/*
 * Mounts SectionScreen inside the real router, with the service's answers or the save call
 * replaced, and checks loading, saving and the way back. Each test goes through open, which visits
 * the dashboard, enters the section and waits for the record to load.
 */
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { afterEach, beforeAll, expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { answer, keepScreens, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../../backend/services'
import { mineBasicInfoEditApi } from '../api'
import { MBI_SECTIONS, type Section } from '../routes'
import SectionScreen from './SectionScreen.vue'

let services: Services
beforeAll(async () => {
  services = await startForTest()
  keepScreens()
  await signInForTest()
})
enableAutoUnmount(afterEach)

const DASHBOARD = '/mineBasicInfoEdit?orgCode=53910101'

async function open(id: Section['id']) {
  vi.spyOn(toast, 'fail').mockReturnValue()
  const section = MBI_SECTIONS.find((section) => section.id === id) as Section
  // Puts the dashboard with its query into the history, just before the section.
  await router.push(DASHBOARD)
  await router.push({ name: id, params: { orgCode: '53910101' } })
  const props = { section, orgCode: '53910101' }
  const screen = mount(SectionScreen, { props, global: { plugins: [router] } })
  await flushPromises()
  return { screen, save: () => screen.get('.vx-button-group button').trigger('click') }
}

it('offers nothing to save where the record is unknown, and an empty form where there is none', async () => {
  const refused = answer(services, '/viewWorkPerson/', { code: 1, msg: '系统维护中' })
  const { screen } = await open('OperatorInfo')
  expect(screen.text()).toContain('系统维护中重试')
  expect(screen.text()).not.toContain('保存')
  refused.mockRestore()

  answer(services, '/viewWorkPerson/', { code: 0, data: null })
  // A promise that stays pending holds the screen in the middle of saving, so nothing that follows
  // a stored record runs here.
  const send = vi.spyOn(mineBasicInfoEditApi, 'save').mockReturnValue(new Promise(() => {}))
  const { save } = await open('OperatorInfo')
  await save()
  await flushPromises()
  expect(send).toHaveBeenCalledWith('coalWorkPerson', { csOrgCode: '53910101' })
})

it.each([
  ['leads back to the dashboard once the record is stored', undefined, DASHBOARD],
  ['leads nobody back who has left meanwhile', '/platform/share', '/platform/share'],
])('%s', async (_, leavesFor, ends) => {
  const send = vi.spyOn(mineBasicInfoEditApi, 'save').mockResolvedValue(undefined)
  const { save } = await open('OperatorInfo')
  // Faked only after the screen has loaded, so that just the timers set from here on wait for
  // runAllTimersAsync.
  vi.useFakeTimers({ toFake: ['setTimeout'] })
  await save()
  // The second tap must not send the record again, which toHaveBeenCalledOnce checks below.
  await save()
  // Leaving comes before the timers run, so a delayed way back meets a route that has changed
  // already.
  if (leavesFor) await router.push(leavesFor)
  await vi.runAllTimersAsync()
  vi.useRealTimers()
  await flushPromises()
  expect(send).toHaveBeenCalledOnce()
  expect(router.currentRoute.value.fullPath).toBe(ends)
})
