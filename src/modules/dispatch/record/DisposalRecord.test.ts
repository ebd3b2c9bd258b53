/*
 * Mounts the record screen against a test backend and checks which steps it lists for an event and
 * where its button leads. The backend is started and a user signed in once for the file. Mounted
 * screens go after each test, but the router is shared by both.
 */
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { afterEach, beforeAll, expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import { answer, keepScreens, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../backend/services'
import DisposalRecord from './DisposalRecord.vue'

let services: Services
beforeAll(async () => {
  services = await startForTest('mine')
  keepScreens()
  await signInForTest()
})
enableAutoUnmount(afterEach)

const open = () => mount(DisposalRecord, { global: { plugins: [router], stubs: { EventClip: true } } })

it.each([
  [{ startTime: '2024-03-05 08:07:09', appointTime: '', handleTime: '' }, ['报警 2024-03-05 08 : 07 : 09']],
  [
    { startTime: '2024-03-05 08:07:09', appointTime: null, handleTime: '2024-03-05 09:00:00', handleUser: '赵军' },
    ['报警 2024-03-05 08 : 07 : 09', '已处置 赵军 2024-03-05 09 : 00 : 00'],
  ],
])('shows the steps that have been taken: %j', async (record, steps) => {
  // An appointTime of '' or null must give no step, so the second record goes straight from the
  // alarm to the disposal.
  answer(services, '/getAbnormalInfo', { data: { configId: 7, level: 9, ...record } })
  await router.push('/hd/disposalRecord?id=10')
  const screen = open()
  await vi.waitFor(() => expect(screen.findAll('li').map((step) => step.text())).toEqual(steps))
  expect(screen.text()).toContain('严重')
})

it('leads back over the form that has led to it, however often that is tapped', async () => {
  const wayBack = async (...paths: string[]) => {
    // Pushed one after the other, the paths become the history that the button has to work
    // through.
    for (const path of paths) await router.push(path)
    const leave = open().get('.vx-button')
    await leave.trigger('click')
    // The navigation of the first tap has not been waited for yet. This second one must not lead a
    // step further back.
    await leave.trigger('click')
    await flushPromises()
    return router.currentRoute.value.path
  }
  const record = '/hd/disposalRecord?id=10'
  // From quickDisposal the way back is a single step, while management is passed over and the user
  // lands on detail.
  expect(await wayBack('/platform/main', '/hd/detail', '/hd/quickDisposal', record)).toBe('/hd/quickDisposal')
  expect(await wayBack('/hd/detail', '/hd/management', record)).toBe('/hd/detail')
})
