/*
 * Drives the screen on which shift leaders are chosen, from the tap on a box to the request that
 * stores the choice. Each test signs in afresh and starts on the setting page with the detail page
 * behind it. The tests check that a choice outlives refusals and the end of a session, and what
 * exactly is sent.
 */
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { useAuthorization } from '@/modules/account/store'
import { answer, keepScreens, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../backend/services'
import { signInSettingApi } from './api'
import ChooseLeaders from './ChooseLeaders.vue'

let services: Services
beforeAll(async () => {
  services = await startForTest('mine')
  keepScreens()
})
enableAutoUnmount(afterEach)
beforeEach(async () => {
  await signInForTest('李秀英')
  await router.push('/leaderSetting/detail')
  await router.push('/leaderSetting/setting')
  // Vitest runs a function returned from beforeEach after the test, so each test ends signed out.
  return () => useAuthorization().signOut()
})

async function open() {
  const screen = mount(ChooseLeaders, { attachTo: document.body, global: { plugins: [router] } })
  // The count is part of this text, so nothing is tapped or counted before it is there.
  await vi.waitFor(() => expect(screen.text()).toContain('已选择'))
  return {
    tap: (selector: string) => screen.get(selector).trigger('click'),
    // Gives NaN when the text holds no number, which no expected count equals.
    count: () => Number(/已选择 ：(\d+)/.exec(screen.text())?.[1]),
    close: () => screen.unmount(),
  }
}

const RIGHT = '/getOperationAuth'
const STORE = '/mineEmployInfo'

// The last column is how many times the list is sent: a missing or unanswered right stops it
// beforehand (0), while a refusal by the store itself comes after one sending (1).
it.each([
  [RIGHT, { code: 0, data: false }, 200, '没有权限', 0],
  [RIGHT, null, 503, '提交失败', 0],
  [STORE, { code: 1, msg: '系统维护中' }, 200, '系统维护中', 1],
  [STORE, { code: 1 }, 200, '提交失败', 1],
])('keeps the choice when %s answers %j', async (path, body, status, reason, sent) => {
  const { tap, count } = await open()
  await tap('.all input')
  const chosen = count()
  expect(chosen).toBeGreaterThan(2)
  // The reason may come through either kind of toast, so the calls of both are searched.
  const told = [vi.spyOn(toast, 'hint'), vi.spyOn(toast, 'fail')]
  const asked = answer(services, path, body, status)
  await tap('.foot button')
  await vi.waitFor(() => expect(told.flatMap(({ mock }) => mock.calls).join()).toContain(reason))
  await flushPromises()
  // The address that loads the staff contains this path too, but goes on after it. Only the end
  // tells a sending apart.
  expect(asked.mock.calls.filter(([{ url }]) => url.endsWith(STORE))).toHaveLength(sent)
  expect(count()).toBe(chosen)
  expect(router.currentRoute.value.path).toBe('/leaderSetting/setting')
})

// The guest has no userId and must still be counted and sent. The visitor is no leader, so the
// count is 2, and the second department has an empty record in place of a list.
it('sends leaders without an id along with the others', async () => {
  const [chief, guest] = [{ userId: 7, realname: '陈永福' }, { realname: '外聘矿长' }]
  const users = [
    { ...chief, isShiftLeader: true },
    { ...guest, isShiftLeader: true, dutyNames: ['矿长'] },
    { realname: '访客' },
  ]
  answer(services, '/getMineUsers', {
    code: 0,
    data: [
      { deptName: '矿领导', users },
      { deptName: '调度室', users: {} },
    ],
  })
  const { tap, count } = await open()
  expect(count()).toBe(2)
  const store = vi.spyOn(signInSettingApi, 'addInfo')
  await tap('.foot button')
  // The guest's dutyNames must be gone from what is sent. Fields that are merely undefined don't
  // matter to this comparison.
  await vi.waitFor(() =>
    expect(store).toHaveBeenCalledWith([chief, guest].map((person) => ({ ...person, isShiftLeader: true }))),
  )
})

it('has the choice still when the session ends and its user comes back', async () => {
  const { tap, count, close } = await open()
  await tap('.all input')
  const chosen = count()
  // The session ends while the screen is still open, and the screen is unmounted only afterwards.
  // The choice has to outlive both, so the mounted screen can't be its only keeper.
  await useAuthorization().logout(true)
  close()
  await signInForTest('李秀英')
  expect((await open()).count()).toBe(chosen)
})
