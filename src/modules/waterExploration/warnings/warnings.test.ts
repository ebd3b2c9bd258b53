/*
 * Runs the screen of current warnings against started test services, from opening the first
 * warning to confirming how it was handled. The helpers work on the whole document, and the toasts
 * are replaced by a recorder whose last text the tests wait for. The grades and the levels that
 * may search for mines are checked without a screen.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import { currentSession } from '@/common/session'
import { toast } from '@/common/toast'
import { useAuthorization } from '@/modules/account/store'
import { keepScreens, loseAnswer, signInForTest, startForTest } from '@/testing'
import { tanshuiApi } from '../api'
import CurrentWarnings from './CurrentWarnings.vue'
import { gradeOf } from './grades'
import { searchesMines } from './historyFilter'

const services = await startForTest()
keepScreens()

/**
 * Each test gets its own record, so no toast of an earlier test can satisfy a later one.
 */
let lastToast: () => unknown
beforeEach(() => {
  document.body.innerHTML = '<div id="app"></div>'
  let last: unknown
  lastToast = () => last
  for (const kind of ['success', 'fail'] as const)
    vi.spyOn(toast, kind).mockImplementation((text: unknown) => {
      last = text instanceof Error ? text.message : text
    })
  // Vitest runs a function returned from beforeEach after the test, which restores the toasts and
  // other spies.
  return () => vi.restoreAllMocks()
})

async function openFirst() {
  const list = mount(CurrentWarnings, { global: { plugins: [router] }, attachTo: document.body })
  await expect.poll(() => list.findAll('.message-card').length).toBeGreaterThan(0)
  await press('处置')
  return list
}
/**
 * A missing button is passed over silently, so a wrong label shows only in the expectations that
 * follow.
 */
async function press(text: string) {
  const buttons = [...document.querySelectorAll('button')]
  buttons.find((button) => button.textContent?.trim() === text)?.click()
  await flushPromises()
}
const field = () => document.querySelector<HTMLInputElement>('[placeholder="请输入处置方式"]')
async function type(text: string) {
  Object.assign(field() ?? {}, { value: text })
  // Setting the value from a script fires no event, so the input event is sent by hand.
  field()?.dispatchEvent(new Event('input'))
  await flushPromises()
}

it('brings back what was typed for a warning when the session ended', async () => {
  await signInForTest('王大勇')
  const list = await openFirst()
  await type('已注浆封堵')
  // The services forget the session while the screen still believes in it; the next confirmation
  // brings that to light.
  services.world.tokens.clear()
  await press('确认')
  await expect.poll(() => currentSession()?.userId).toBe('')
  list.unmount()

  await signInForTest('王大勇')
  const again = await openFirst()
  expect(field()?.value).toBe('已注浆封堵')
  again.unmount()
  await useAuthorization().signOut()
})

it.each([
  ['unchanged', '已注浆封堵', '处置成功', '/ts/warnInfoIndex'],
  ['with another text', '已停止掘进', '该警告已处置，请查看历史警告消息', '/ts/historyInfo'],
])('handles a warning once whose answer got lost, and which is sent again %s', async (_, method, told, path) => {
  await signInForTest('王大勇')
  await router.push('/ts/warnInfoIndex')
  const send = vi.spyOn(tanshuiApi, 'putWarnMessageHanding')
  const list = await openFirst()
  await type('已注浆封堵')
  loseAnswer(services, '/warnMessage/handing')
  await press('确认')
  await expect.poll(lastToast).toBe('网关超时')

  await type(method)
  await press('确认')
  await expect.poll(lastToast).toBe(told)
  // Confirmed twice but sent once: the second attempt ends in its toast and route without another
  // call.
  expect(send).toHaveBeenCalledOnce()
  expect(router.currentRoute.value.path).toBe(path)
  list.unmount()
})

it.each([
  ['one', '一级'],
  ['fore', '四级'],
  ['four', '一级'],
  [null, '一级'],
])('a warning of the rank %s is of grade %s', (rank, text) => {
  // "four" is not how the service spells the rank, so it falls back to the gravest grade, as null
  // does.
  expect(gradeOf(rank).text).toBe(text)
})

it.each([
  ['L050', false],
  ['L999', false],
  ['L030', true],
])('who belongs to the level %s searches for mines: %s', (OrgLevelKey, searches) => {
  useAuthorization().SET_USER_INFO({ OrgLevelKey })
  expect(searchesMines()).toBe(searches)
})
