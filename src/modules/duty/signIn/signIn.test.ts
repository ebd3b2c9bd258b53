/*
 * Mounts the home, form and record screens of the sign-in against a test backend. The tests cover
 * who is told to sign in, what happens when the answer to a sign-in is lost, and how a day's
 * records are shown. The session is shared by the whole file, while spies are undone before each
 * test.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import type { Component } from 'vue'
import { routeLocationKey, routerKey } from 'vue-router'
import * as dialog from '@/common/dialog'
import { router } from '@/common/router/router'
import { LoggedOut } from '@/common/session'
import { answer, keepScreens, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../backend/services'
import { signInApi } from './api'
import SignInForm from './SignInForm.vue'
import SignInHome from './SignInHome.vue'
import SignInRecords from './SignInRecords.vue'

let services: Services
beforeAll(async () => {
  services = await startForTest()
  keepScreens()
  await signInForTest()
})
// The spies sit on objects that the tests share, so one left in place would reach into the next
// test.
beforeEach(() => vi.restoreAllMocks())

async function open(screen: Component) {
  const query = { locationName: '石湾村', lng: '102.71', lat: '25.62' }
  // Stands in for the current route, so the screens find the chosen place in the query without any
  // navigation. The router itself is the real one.
  const provide = { [routerKey as symbol]: router, [routeLocationKey as symbol]: { query } }
  const opened = mount(screen, { global: { provide, stubs: { PlaceMap: true } } })
  await flushPromises()
  return opened
}

/**
 * Either wording belongs to somebody who has to sign in, whether or not he has done so today.
 */
const MUST = /未签到|已签到/
// Only code 1 in a proper answer frees the user. A 503, or a page of HTML with status 200, says
// nothing about him, so he is offered another try.
it.each([
  ['who has to', { code: 0 }, 200, MUST, true],
  ['who need not', { code: 1, msg: '不是带班领导' }, 200, /你无须签到/, false],
  ['of whom nobody knows', {}, 503, /获取权限失败\s*重试/, false],
  ['whose network answers with a page of its own', '<html>', 200, /获取权限失败\s*重试/, false],
])('tells one %s sign in', async (_, body, status, words, hasRecords) => {
  answer(services, 'getPersonalCheckInfo', body, status)
  const home = await open(SignInHome)
  expect(home.text()).toMatch(words)
  expect(MUST.test(home.text())).toBe(hasRecords)
  expect(home.text().includes('记录')).toBe(hasRecords)
})

it('tells nobody that he need not sign in before the service has said so', async () => {
  // This promise never settles, which keeps the screen waiting for its answer.
  vi.spyOn(signInApi, 'getTeamSign').mockReturnValue(new Promise(() => {}))
  expect((await open(SignInHome)).text()).not.toMatch(/无须|已签到|未签到|失败/)
})

/**
 * The 19 characters are a time such as "2026-03-04 08:12:30".
 */
const FACTS = /^签到时间：.{19}\n签到地点：石湾村$/
// The columns after the name: whether the first sending is stored, whether the form is left and
// opened again, what is typed in between, how many sendings there are in all, and what the user is
// told.
it.each([
  ['not again what is stored', true, false, '', 1, FACTS],
  // He may have meant this as another sign-in of the day. So he must be told that it was not stored.
  ['not again what he left', true, true, '', 1, /此前提交的签到已经成功/],
  ['again what is not stored', false, true, '', 2, FACTS],
  ['again what has been changed since', true, false, '顶板有裂隙', 2, FACTS],
])('sends %s, where an answer was lost', async (_, isStored, comesBack, typedSince, sent, words) => {
  const told = vi.spyOn(dialog, 'tell').mockResolvedValue(true)
  // Taken before the spy is set. Calling signInApi.add inside the mock would count as a sending of
  // its own.
  const { add } = signInApi
  // Only the first sending loses its answer; later ones go through to the real method.
  const sending = vi.spyOn(signInApi, 'add').mockImplementationOnce(async (record) => {
    if (isStored) await add(record)
    throw new LoggedOut()
  })
  let form = await open(SignInForm)
  const submit = async () => {
    await form.get('.vx-button').trigger('click')
    // A tap on a button that is still loading might do nothing, so the end of the sending is
    // awaited.
    await vi.waitFor(() => expect(form.find('.van-button--loading').exists()).toBe(false))
  }
  await submit()
  // With its answer lost, the first sending must not be reported as a success.
  expect(told).not.toHaveBeenCalled()
  if (comesBack) {
    form.unmount()
    form = await open(SignInForm)
  }
  if (typedSince) await form.findAll('textarea')[3]?.setValue(typedSince)
  await submit()
  expect(told).toHaveBeenCalledWith(expect.stringMatching(words), '签到成功')
  expect(sending).toHaveBeenCalledTimes(sent)
  // Where nothing is sent again, the last call is the first one, with its empty remark.
  expect(sending.mock.lastCall?.[0]).toMatchObject({ remark: typedSince, locationLatitude: '25.62' })
})

// The service gives the latest sign-in first, so of three the first card is numbered 3 and the
// last 1.
it('shows a day that does not load without the sign-ins of another', async () => {
  const clockDetails = ['三号', '二号', '一号'].map((locationName) => ({ locationName }))
  answer(services, 'getPersonalCheckInfo', { code: 0, data: { realname: '陈永福', clockDetails } })
  const records = await open(SignInRecords)
  expect(records.findAll('article').map((card) => card.text())).toEqual([
    expect.stringMatching(/第3次.*三号/),
    expect.stringMatching(/第2次.*二号/),
    expect.stringMatching(/第1次.*一号/),
  ])
  // From here on the service refuses. The cards of the day before must go, and the reason takes
  // their place.
  answer(services, 'getPersonalCheckInfo', { code: 1, msg: '系统维护中' })
  await records.get('[aria-label="前一天"]').trigger('click')
  await flushPromises()
  expect(records.findAll('article')).toEqual([])
  expect(records.text()).toContain('系统维护中')
})
