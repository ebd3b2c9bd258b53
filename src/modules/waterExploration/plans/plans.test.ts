/*
 * Checks the plan screens as a user meets them: the list, the search results, and a plan's detail
 * with its notices and papers; the last test reads the facts of a plan without a screen. The
 * screen tests share one started service and one signed-in user, so the setup has to end before a
 * screen is mounted. Each goes to an address first and mounts afterwards, and what is loaded later
 * is awaited with `expect.poll`.
 */
import { type DOMWrapper, mount } from '@vue/test-utils'
import { afterEach, beforeAll, expect, it, vi } from 'vitest'
import type { Component } from 'vue'
import { router } from '@/common/router/router'
import { keepScreens, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../backend/services'
import type { CheckPlan } from '../api'
import PlanDetail from './PlanDetail.vue'
import PlanList from './PlanList.vue'
import PlanSearchResults from './PlanSearchResults.vue'
import { factsOf } from './planFacts'

let services: Services
beforeAll(async () => {
  services = await startForTest()
  keepScreens()
  await signInForTest('王大勇')
  // A path gets an empty route only where the router has none yet, so that going there finds a
  // match.
  for (const path of ['/ts/designPdf', '/ts/explorationView', '/ts/planNotice'])
    if (!router.resolve(path).matched.length) router.addRoute({ path, component: {} })
})
// No test may start with the entry that a tap in an earlier one left behind.
afterEach(() => localStorage.removeItem('click'))

async function open(screen: Component, address: string) {
  await router.push(address)
  return mount(screen, { global: { plugins: [router] } })
}
const textsOf = (found: DOMWrapper<Element>[]) => found.map((element) => element.text())

it('lists what waits for the user once and first, and ends when all has come', async () => {
  const list = await open(PlanList, '/ts/plan')
  const cards = () => list.findAll('article')
  await expect.poll(() => cards().length).toBe(10)
  await list.get('footer button').trigger('click')
  await expect.poll(() => list.get('footer').text()).toBe('已加载全部数据')
  expect(cards()).toHaveLength(12)
  const waiting = cards().map((card) => card.text().includes('待审批'))
  // Index 1 is the last card that says 待审批, so none of the ten after it waits.
  expect(waiting.lastIndexOf(true)).toBe(1)

  // Stubbed only now, because `open` needs the real `push` to reach the list.
  const push = vi.spyOn(router, 'push').mockResolvedValue(undefined)
  await cards()[0]?.trigger('click')
  expect(push).toHaveBeenCalledWith({ path: '/ts/planDetail', query: { id: 'jh-next-1', first: '1' } })
})

it('finds plans by their face, which the service is told under both names', async () => {
  // The spy lets the calls through: the service still answers, and the requests can be read
  // afterwards.
  const asked = vi.spyOn(services.app, 'fetch')
  const results = await open(PlanSearchResults, '/ts/planSearchResult?workName=3107&status=Refused')
  await expect.poll(() => results.text()).toContain('当前没有找到您要查询的结果')
  const urls = asked.mock.calls.map(([request]) => new URL((request as Request).url))
  const { searchParams } = urls.find(({ pathname }) => pathname.endsWith('/checkplan')) as URL
  expect(Object.fromEntries(searchParams)).toMatchObject({
    workName: '3107',
    tunnelId: '3107',
    status: 'Refused',
    startDate: '',
  })
})

it.each([
  ['&first=1', ['探放水通知单']],
  ['&first=true', ['探放水通知单']],
  ['', ['停止掘进通知单', '探放水通知单']],
])('offers with "%s" the notices %j', async (first, titles) => {
  const detail = await open(PlanDetail, `/ts/planDetail?id=jh-next-1${first}`)
  expect(textsOf(detail.findAll('.notices .van-cell'))).toEqual(titles)
})

it('shows the notices again to whoever comes back from one', async () => {
  const address = '/ts/planDetail?id=jh-next-1'
  const activeTab = async () => (await open(PlanDetail, address)).get('[role=tab][aria-selected=true]').text()
  const detail = await open(PlanDetail, address)
  await detail.get('.notices .van-cell').trigger('click')
  // The entries are awaited from left to right, so the second opening follows the first: the
  // notices are in front once, then the approvals again.
  expect([await activeTab(), await activeTab()]).toEqual(['通知单', '审批记录'])
})

it('opens drawings and documents each in its own viewer', async () => {
  const detail = await open(PlanDetail, '/ts/planDetail?id=jh-next-1')
  await expect.poll(() => detail.text()).toContain('物探报告')
  const push = vi.spyOn(router, 'push').mockResolvedValue(undefined)
  for (const name of ['剖面图.pdf', '技术交底.pdf'])
    await detail
      .findAll('.van-cell')
      .find((row) => row.text().includes(name))
      ?.trigger('click')
  // In the order of the taps: the drawing goes to the first viewer, the document to the second.
  expect(push.mock.calls.map(([to]) => (to as { path: string }).path)).toEqual(['/ts/explorationView', '/ts/designPdf'])
})

it.each<[Partial<CheckPlan>, string, string | undefined]>([
  [{ drillingAnomaly: '1', encryptedDrilling: 0 }, '是否加密钻探:', '否'],
  [{ drillingAnomaly: 0, encryptedDrilling: 1 }, '是否加密钻探:', undefined],
  [{ checkPosition: null }, '探测位置:', '--'],
  [{ checkPosition: 0 }, '探测位置:', '0m'],
])('tells of %j under "%s": %s', (plan, title, value) => {
  // A title that has no fact reads as undefined. A position of 0 is a figure and gives "0m", while
  // null gives "--".
  expect(Object.fromEntries(factsOf({ id: 1, ...plan }))[title]).toBe(value)
})
