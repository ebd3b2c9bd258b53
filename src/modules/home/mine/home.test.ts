/*
 * Tests a mine's home, its counters, launchers, task list and login by code, mostly with real
 * components and stores against a test backend. Replies are changed through `answer`, or by a spy
 * on the backend's `fetch` where they must vary during a test. `fail` watches the error toast,
 * since many cases are about when a failure may be announced. Work that components start by
 * themselves isn't awaited, so its results are polled for.
 */
import { type DOMWrapper, flushPromises, mount } from '@vue/test-utils'
import { PullRefresh } from 'vant'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { useAuthorization } from '@/modules/account/store'
import { answer, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../backend/services'
import AppIndex from './overview/AppIndex.vue'
import { useCounters } from './overview/counters'
import { confirmLoginByCode } from './overview/loginCode'
import MinHomeTab from './overview/MinHomeTab.vue'
import { useMineHome } from './store'
import TaskList from './tasks/TaskList.vue'
import { taskPages } from './tasks/taskPages'

let services: Services
let fail: ReturnType<typeof vi.spyOn>

beforeAll(async () => {
  services = await startForTest()
  await signInForTest()
})
beforeEach(() => {
  fail = vi.spyOn(toast, 'fail').mockReturnValue()
})

/** What those say that lead to another screen when tapped. */
async function thatOpen(cells: DOMWrapper<Element>[]) {
  // Navigation is replaced, so the cells stay mounted while one after the other is tapped.
  // Clearing the spy before each tap ties a call to its cell.
  const push = vi.spyOn(router, 'push').mockResolvedValue()
  const opened = []
  for (const cell of cells) {
    push.mockClear()
    await cell.trigger('click')
    if (push.mock.calls.length) opened.push(cell.text())
  }
  return opened
}

// A real 0 must stay apart from an unknown figure, shown as "--". A refused reply counts as
// unknown even if it carries a 0.
it.each([
  [{ code: 0, data: { totalNum: '' } }, 0],
  [{ code: 0, data: { totalNum: 0 } }, 0],
  [{ code: 0, data: {} }, '--'],
  [{ code: 0, data: null }, '--'],
  [{ code: 1, msg: '未接入', data: { totalNum: 0 } }, '--'],
])('reads %j as %s people underground', async (body, people) => {
  answer(services, 'StaffNum', body)
  const { figures, load } = useCounters()
  // Each call of `useCounters` starts with unknown figures, whatever an earlier one has loaded.
  expect(figures.value.map(({ value }) => value)).toEqual(['--', '--', '--', '--'])
  await load()
  expect(figures.value.map(({ value }) => value)).toEqual([92.5, 2, people, 48])
  expect(fail).not.toHaveBeenCalled()
})

it('keeps the figures that it has when all of them fail, and says so once', async () => {
  const { figures, load } = useCounters()
  await load()
  const before = figures.value.map(({ value }) => value)
  // This replaces the replies of all the services, so all four requests fail together and must
  // share one message.
  answer(services, 'services.test', {}, 503)
  await load()
  expect(figures.value.map(({ value }) => value)).toEqual(before)
  expect(fail).toHaveBeenCalledTimes(1)
})

it('says nothing of a failure once the home was left', async () => {
  answer(services, 'services.test', {}, 503)
  const home = effectScope()
  // The requests are under way when the scope stops, as when the home is unmounted while loading.
  // `load` must still settle without an error.
  const loading = home.run(useCounters)?.load()
  home.stop()
  await loading
  expect(fail).not.toHaveBeenCalled()
})

it('stands when the services know nothing of the mine', async () => {
  answer(services, 'bs-pitmon/app/', { code: 0, data: null })
  // The outcome of these two calls doesn't matter here, only that the home can be drawn
  // afterwards.
  await Promise.allSettled([useMineHome().getMineIndexInfo(), useMineHome().getMineIndexModel()])
  const home = mount(MinHomeTab)
  expect(home.find('h1').text()).toBe('--')
  expect(home.findAll('h2')).toHaveLength(3)
})

it('says nothing to the next user of launchers that were still loading for the former one', async () => {
  const usual = services.app.fetch
  const mineHome = useMineHome()
  // The user changes while the request is on its way, and only then does the backend answer. Just
  // the first request is intercepted, so those sent during the new sign-in don't start the change
  // again.
  vi.spyOn(services.app, 'fetch').mockImplementationOnce(async (...request) => {
    await useAuthorization().logout()
    await signInForTest('李秀英')
    return usual(...request)
  })
  await expect(mineHome.getMineIndexModel()).rejects.toThrow()
  expect(mineHome.modelNotice).not.toBe('获取首页模块失败')
})

/** What the services count, until it is changed; nothing stands for a lost answer. */
function countsOf(counts: { alarms?: number; tasks?: number }) {
  // Taken before the spy is set; otherwise passing a request on would call the spy again without
  // end.
  const usual = services.app.fetch
  const reply = (count?: number) =>
    Response.json({ code: 0, data: [{ id: 1, count }] }, { status: count === undefined ? 503 : 200 })
  // `counts` is read at each request, so a test changes the next reply by assigning to the object
  // it got back. Other addresses still reach the test backend.
  vi.spyOn(services.app, 'fetch').mockImplementation((request, ...rest) => {
    if (request.url.includes('/viewAlarmRecordRootStatus')) return reply(counts.alarms)
    return request.url.includes('/findWorkBenchTaskInfo/') ? reply(counts.tasks) : usual(request, ...rest)
  })
  return counts
}
/**
 * The home takes this event as the sign that its user may be back.
 */
const comeBack = () => document.dispatchEvent(new Event('visibilitychange'))

it('the home counts anew, and without a word, once other tasks wait, its user comes back or pulls it down', async () => {
  const mineHome = useMineHome()
  const counts = countsOf({ alarms: 2, tasks: 3 })
  // Sets the badge to 3 before the home is mounted, so that the later 4 is a change.
  await mineHome.getWorkBenchTaskInfo()
  const home = mount(MinHomeTab)
  const figures = () => home.findAll('section strong').map((figure) => figure.text())
  const expectAlarms = (alarms: string) => expect.poll(figures).toEqual(['92.5', alarms, '64', '48'])
  await expectAlarms('2')

  Object.assign(counts, { alarms: 3, tasks: 4 })
  // The badge goes from 3 to 4, and that alone makes the home ask for its alarms again.
  await mineHome.getWorkBenchTaskInfo()
  await expectAlarms('3')
  counts.alarms = 5
  comeBack()
  await expectAlarms('5')

  // Beside another badge the old count would be a wrong one. With the next answer for the badge it is asked for again.
  Object.assign(counts, { alarms: undefined, tasks: 5 })
  await mineHome.getWorkBenchTaskInfo()
  await expectAlarms('--')
  counts.alarms = 1
  // The badge stays at 5 this time. The new answer is enough to ask again, because the last count
  // was lost.
  await mineHome.getWorkBenchTaskInfo()
  await expectAlarms('1')
  counts.alarms = 0
  home.getComponent(PullRefresh).vm.$emit('refresh')
  await expectAlarms('0')
  expect(fail).not.toHaveBeenCalled()
  // Ends the home's reactions to the badge and to the page's visibility before the next test.
  home.unmount()
})

it('the tasks follow their badge, and say so where they could not', async () => {
  const mineHome = useMineHome()
  const counts = countsOf({ tasks: 3 })
  await mineHome.getWorkBenchTaskInfo()
  const list = mount(TaskList, { props: { page: taskPages[0] as (typeof taskPages)[number] } })
  const shown = () => list.text()
  await expect.poll(shown).toBe('3')
  counts.tasks = 4
  await mineHome.getWorkBenchTaskInfo()
  await expect.poll(shown).toBe('4')

  counts.tasks = undefined
  // Moves the badge without a request, while the task service answers 503. The list then keeps its
  // old 4 and puts a notice before it.
  mineHome.SET_WAITING({ count: 9 })
  await expect.poll(shown).toBe('数据未能更新，点击重试4')
  counts.tasks = 9
  // The badge is 9 already, so the list has to follow the answer itself, not a change of the
  // number.
  await mineHome.getWorkBenchTaskInfo()
  await expect.poll(shown).toBe('9')
  expect(fail).not.toHaveBeenCalled()
  list.unmount()
})

it('counts the tasks that wait, whether they come as numbers or as text', async () => {
  // The text '3' is added as a number, and null adds nothing: 3 + 2 = 5.
  answer(services, 'findWorkBenchTaskInfo', { code: 0, data: [{ count: '3' }, { count: 2 }, { count: null }] })
  expect(await useMineHome().getWorkBenchTaskInfo()).toBe(5)
})

it('offers the launchers that the services name and a module has, and opens those that are connected', async () => {
  const launcher = (code: string, accpetFlag: unknown) => ({ code, componentName: `接入${accpetFlag}`, accpetFlag })
  // Only 0 and '0' mean not connected. A null flag still opens, so launchers are closed by an
  // explicit zero, not by a missing value.
  const flags = [0, '0', 1, '1', null]
  const sections = [
    { appServiceTypeName: '监管协同', componentInfoVOS: flags.map((flag) => launcher('WBJC_LAUNCHER', flag)) },
    { appServiceTypeName: '生产管理', componentInfoVOS: [launcher('NOBODYS_LAUNCHER', 1)] },
    { appServiceTypeName: '安全监测', componentInfoVOS: null },
  ]
  answer(services, '/appServiceList/', { code: 0, data: sections })
  await useMineHome().getMineIndexModel()
  const index = mount(AppIndex)
  await flushPromises()
  // A section keeps its title even when it has no launcher to offer.
  expect(index.findAll('h2').map((title) => title.text())).toEqual(['监管协同', '生产管理', '安全监测'])
  expect(await thatOpen(index.findAll('.icon-grid button'))).toEqual(['接入1', '接入1', '接入null'])
})

it('opens every task but those of which none waits', async () => {
  const task = (count: unknown) => ({ taskItemName: '待办', count, taskFrontRoute: '/wbjc/index' })
  // Here too a null count, shown as "--", opens its screen, because tasks may be waiting. Only a
  // known zero closes the entry, as number or as text.
  const groups = [{ id: 1, children: ['0', 0, 3, '12', null].map(task) }]
  answer(services, '/findWorkBenchTaskInfo/', { code: 0, data: groups })
  const list = mount(TaskList, { props: { page: taskPages[0] as (typeof taskPages)[number] } })
  await flushPromises()
  expect(await thatOpen(list.findAll('.van-cell--clickable[role=button]'))).toEqual(['待办3', '待办12', '待办--'])
})

it.each([
  ['https://example.com', '二维码超时或过期！'],
  ['stone_owl_qrcode=unknown', '二维码超时或过期！'],
])('refuses the code %s', async (text, words) => {
  // Stands for the scanner plugin and hands over its result at once. One code is a foreign
  // address; the other has the expected form but an unknown id, and both get the same words.
  const scan = (found: (result: { text: string }) => void) => found({ text })
  vi.stubGlobal('cordova', { plugins: { barcodeScanner: { scan } } })
  await confirmLoginByCode()
  expect(fail).toHaveBeenCalledWith(words)
  vi.unstubAllGlobals()
})
