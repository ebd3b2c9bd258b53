/*
 * Mounts the network home screen on the test services and reads its figures and mine lists from
 * the page. Services and sign-in are shared by the tests, while `open` mounts a new screen and
 * returns helpers that read the figures, change the area and switch tabs. The tests cover answers
 * that come late or fail, and the return to a screen that was left.
 */
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { answer, holdAnswers, keepScreens, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../../backend/services'
import NetworkHome from './NetworkHome.vue'

/**
 * The whole area has 1 + 4 + 1 = 6 mines, which is also the number of `.mine-links` expected
 * below; the two smaller areas have 2 each.
 */
const [WHOLE, QINGSHI, HEWAN] = [
  '1座异常4座正常1座未接入煤矿',
  '0座异常2座正常0座未接入煤矿',
  '1座异常1座正常0座未接入煤矿',
]

let services: Services
beforeAll(async () => {
  services = await startForTest('center')
  keepScreens()
  await signInForTest('周建国')
})
beforeEach(() => {
  vi.spyOn(toast, 'fail').mockReturnValue()
  vi.spyOn(toast, 'hint').mockReturnValue()
})
enableAutoUnmount(afterEach)

function open() {
  const home = mount(NetworkHome, { global: { plugins: [router], stubs: { ChartsBase: true } } })
  // A function rather than a list, so that `waitFor` reads the page anew at each attempt.
  const figures = () => home.findAll('.figure-row').map((row) => row.text())
  const choose = (id: string) => home.getComponent({ name: 'AreaChoice' }).vm.$emit('update:logicOrgId', id)
  const showTab = async (name: string) => {
    await home
      .findAll('[role=tab]')
      .find((tab) => tab.text() === name)
      ?.trigger('click')
    await flushPromises()
  }
  return { home, figures, choose, showTab }
}

it('has one area for both tabs, and drops what comes late for the former one', async () => {
  const { home, figures, choose, showTab } = open()
  await vi.waitFor(() => expect(figures()).toEqual([WHOLE, WHOLE, WHOLE]))
  await showTab('联网明细')
  await vi.waitFor(() => expect(home.findAll('.mine-links')).toHaveLength(6))

  // Answers for 9001 are held back until 9002 is on the screen. Released last, they must not
  // replace the newer figures.
  const release = holdAnswers(services, 'logicOrgId=9001')
  choose('9001')
  // Lets the requests for 9001 go out before the area changes again; otherwise nothing would be
  // left to arrive late.
  await flushPromises()
  choose('9002')
  await vi.waitFor(() => expect(home.findAll('.mine-links h3').map((name) => name.text())).toHaveLength(2))
  await showTab('联网统计')
  await vi.waitFor(() => expect(figures()).toEqual([HEWAN, HEWAN, HEWAN]))
  release()
  await flushPromises()
  expect(figures()).toEqual([HEWAN, HEWAN, HEWAN])
})

it.each([
  ['lost', {}, 503],
  ['refused', { code: 1 }, 200],
  ['hollow', { code: 0, data: null }, 200],
])('says of a %s summary that it failed, shows the others and asks for it again', async (_, body, status) => {
  const lost = answer(services, 'type=MKJXZYRY', body, status)
  const { home, figures } = open()
  const NONE = '--异常--正常--未接入煤矿'
  // Only the row of the failed system loses its figures; its neighbours keep theirs.
  await vi.waitFor(() => expect(figures()).toEqual([WHOLE, NONE, WHOLE]))
  expect(home.findAll('.vx-title-view').map((panel) => panel.text().includes('数据获取失败重试'))).toEqual([
    false,
    true,
    false,
  ])
  // The service has to answer normally again before the button for another try is pressed.
  lost.mockRestore()
  await home.get('.vx-no-result button').trigger('click')
  await vi.waitFor(() => expect(figures()).toEqual([WHOLE, WHOLE, WHOLE]))
})

it('comes back to the area that was left without a request, and brings what its hidden tab lacks', async () => {
  const { history } = router.options
  const lost = answer(services, 'type=MKJXZYRY', {}, 503)
  const first = open()
  first.choose('9001')
  await first.showTab('联网明细')
  await vi.waitFor(() => expect(first.home.findAll('.mine-links')).toHaveLength(2))
  // The click on the search must not really navigate, since the test plays the way there and back
  // itself.
  vi.spyOn(router, 'push').mockResolvedValue(undefined)
  await first.home.get('[aria-label=搜索煤矿]').trigger('click')
  first.home.unmount()
  // Imitates the browser's way back: the state of the left entry returns in a `popstate` event,
  // with `forward` naming the page that was open in between.
  const left = history.state
  history.push('/detail')
  window.dispatchEvent(new PopStateEvent('popstate', { state: { ...left, forward: '/detail' } }))
  lost.mockRestore()

  // Watches from here on, so the requests of the first screen don't count.
  const asked = vi.spyOn(services.app, 'fetch')
  const { home, figures, showTab } = open()
  await flushPromises()
  expect(home.findAll('.mine-links')).toHaveLength(2)
  expect(asked.mock.calls.filter(([{ url }]) => url.includes('/center/network/'))).toEqual([])
  // One system's summary had failed before the screen was left. Opening its tab has to fetch it,
  // so that all three rows are filled.
  await showTab('联网统计')
  await vi.waitFor(() => expect(figures()).toEqual([QINGSHI, QINGSHI, QINGSHI]))
})
