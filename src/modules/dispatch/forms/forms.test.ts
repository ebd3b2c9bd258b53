/*
 * Drives the three alarm forms as a user would, against a test service that answers their requests
 * and a fake socket that feeds them live alarms. `open` signs a user in, mounts a form with its
 * lists in the address, and returns helpers that act on the visible part of it. Tests of refusals
 * and lost answers replace the service's `fetch` for one path and let the other requests through.
 * They then compare what was sent, what the toasts said and what is still written in the form.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { ActionSheet, type ActionSheetAction } from 'vant'
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest'
import { type Component, nextTick } from 'vue'
import { routeLocationKey, routerKey } from 'vue-router'
import * as dialog from '@/common/dialog'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { useAuthorization } from '@/modules/account/store'
import { answer, keepScreens, loseAnswer, phoneOf, signInForTest, startForTest } from '@/testing'
import { type Point, videoAlarmsOf } from '../../../../backend/videoAlarms'
import AlarmManagement from './AlarmManagement.vue'
import FalseAlarm from './FalseAlarm.vue'
import MissingReport from './MissingReport.vue'

const services = await startForTest('mine')
keepScreens()
// Where sheets open.
document.body.innerHTML = '<div id="app"></div>'

/** What the newest screen listens to. */
let socket: { onmessage: (frame: { data: string }) => void }
beforeEach(async () => {
  // Each new socket takes the place of the last in `socket`, so `hear` speaks to the screen opened
  // last. `close` does nothing, so no loss of connection is reported and no retry follows from it.
  vi.stubGlobal(
    'WebSocket',
    class {
      onmessage = () => {}
      constructor() {
        socket = this
      }
      close() {}
    },
  )
  // Vitest runs a function returned from `beforeEach` after the test, so nobody stays signed in
  // for the next one.
  return () => useAuthorization().signOut()
})

const POINT = '53910101002'
const zhao = phoneOf('赵军')
const belt = { id: 16, value: '人员聚集', userId: null }
/**
 * The assignee is a number here, while the account is text. The form must compare the two as text
 * to find whose alarm it is.
 */
const helmet = { id: '17', value: '未戴安全帽', userId: Number(zhao) }

/**
 * Lists go into the query as JSON text, the form in which `rowsIn` reads them. A list that isn't
 * given is missing from the query, which differs from an empty one.
 */
async function open(screen: Component, user: string, lists: Record<string, unknown> = {}) {
  await signInForTest(user)
  const texts = Object.entries(lists).map(([key, list]) => [key, JSON.stringify(list)])
  const query = { configId: POINT, ...Object.fromEntries(texts) }
  const provide = { [routerKey as symbol]: router, [routeLocationKey as symbol]: { query } }
  const form = mount(screen, { global: { provide }, attachTo: document.body })
  // The feed begins once the screen stands.
  await new Promise((resolve) => setTimeout(resolve))
  // The spies begin after mounting, so `told` leaves out anything said before that.
  const said = (['hint', 'success', 'fail'] as const).map((kind) => vi.spyOn(toast, kind))
  // A form can hold several parts behind tabs. All helpers go through the visible one, so `place`
  // counts the sheets of that part only.
  const shown = () => form.findAll('.alarm-form').find((part) => part.isVisible())
  const sheet = (place: number) => shown()?.findAllComponents(ActionSheet)[place]
  return {
    form,
    // `num` follows the length of the list, so an empty list arrives as 0 and is offered as a
    // single entry that can't be chosen.
    hear: async (list: object[], businessRole: string[] = []) => {
      // A service sends ids as numbers too.
      const liveInfo = { configId: Number(POINT), num: list.length, list }
      socket.onmessage({ data: JSON.stringify({ info: [{ liveInfo, businessRole }] }) })
      await nextTick()
    },
    // A valid message in which this point doesn't occur, unlike `hear([])`, which says that the
    // point has no alarms.
    hearNothingOfIt: async () => {
      socket.onmessage({ data: '{"info":[]}' })
      await nextTick()
    },
    // Entries that can't be chosen are put in brackets, so one list of texts shows names,
    // additions and state together.
    offered: (place = 0) =>
      sheet(place)
        ?.props('actions')
        .map(({ name = '', subname = '', disabled }: ActionSheetAction) =>
          disabled ? `(${name})` : `${name} ${subname}`.trim(),
        ),
    // Emits the sheet's event directly, so the sheet needn't be open. A choice that depends on the
    // opening needs a click on its field first.
    choose: async (place: number, choice: number) => {
      sheet(place)?.vm.$emit('select', sheet(place)?.props('actions')[choice], choice)
      await nextTick()
    },
    write: (text: string) => shown()?.get('textarea:not([readonly]), input').setValue(text),
    fields: () =>
      shown()
        ?.findAll('textarea, input')
        .map(({ element }) => (element as HTMLInputElement).value),
    // A button that isn't found is passed over silently, so a test has to check an effect of the
    // tap.
    tap: async (button: string) => {
      await shown()
        ?.findAll('button')
        .find((found) => found.text() === button)
        ?.trigger('click')
      await flushPromises()
    },
    // Ordered by kind and not by time: hints come first, then successes, then failures. The tests
    // that cut off the first entries with `slice` count on the hints standing in front.
    told: () => said.flatMap(({ mock }) => mock.calls.map(([text]) => (text instanceof Error ? text.message : text))),
  }
}

/** The service refuses what the screen asks of it, until it is told to answer otherwise. */
function refusing(path: string) {
  const usual = services.app.fetch
  const sent: object[] = []
  // A function and not a finished response, because the body of a response can be read only once.
  // It runs per request, so `answerWith` also changes the answers of a path already being watched.
  let reply = () => Response.json({ status: '0' })
  vi.spyOn(services.app, 'fetch').mockImplementation((request, ...rest) => {
    const { pathname, searchParams } = new URL(request.url)
    if (!pathname.endsWith(path)) return usual(request, ...rest)
    sent.push(Object.fromEntries(searchParams))
    return reply()
  })
  const answerWith = (body: object, status = 200) => {
    reply = () => Response.json(body, { status })
  }
  return { sent, answerWith }
}

const own = '(暂无您可以处置的异常数据)'
// `live` is offered from the feed, `handed` from a list in the address that holds only the
// unassigned alarm. So the assignee of the other alarm finds his own in the first and nothing in
// the second.
it.each([
  { user: '孙丽', live: ['人员聚集', '未戴安全帽'], handed: ['人员聚集'] },
  { user: '赵军', live: ['未戴安全帽'], handed: [own] },
  // Nobody's role: what isn't his task is nothing to him.
  { user: '王大勇', live: [own], handed: [own] },
])('$user is offered the alarms that he may deal with', async ({ user, live, handed }) => {
  const screen = await open(AlarmManagement, user)
  expect(screen.form.findAll('.van-tab--disabled')).toHaveLength(user === '孙丽' ? 0 : 1)
  await screen.hear([belt, helmet])
  expect(screen.offered()).toEqual(live)
  // Alarms and count that came from the feed stay when a later message leaves the point out.
  await screen.hearNothingOfIt()
  expect(screen.offered()).toEqual(live)
  expect(screen.form.text()).toContain('异常 2 条')
  await screen.hear([])
  expect(screen.offered()).toEqual(['(暂无异常数据)'])
  screen.form.unmount()

  const one = await open(AlarmManagement, user, { exceptionList: [belt] })
  // The list from the address outweighs the feed, which here supplies only the count. A single
  // alarm that may be chosen is filled in at once.
  await one.hear([helmet])
  expect(one.offered()).toEqual(handed)
  expect(one.fields()?.[0]).toBe(handed.includes(own) ? '' : handed[0])
  expect(one.form.text()).toContain('异常 1 条')
  await one.hearNothingOfIt()
  expect(one.form.text()).not.toMatch(/异常 1 条|正常/)
  one.form.unmount()
})

it('assigns once, to an account as it is written, and keeps the form until the service has taken it', async () => {
  const personName = [
    { username: '外委队', phone: 'team-01' },
    { username: '无账号', phone: null },
  ]
  const { form, hear, offered, choose, write, fields, tap, told } = await open(AlarmManagement, '孙丽', {
    personName,
  })
  await hear([belt, helmet])
  await tap('确 定')
  await choose(0, 0)
  await tap('确 定')
  expect(told()).toEqual(['请输入报警事件！', '请选择处置人！'])
  expect(offered(1)).toEqual(['外委队', '(无账号)'])
  await choose(1, 0)
  // The chosen alarm vanishes from the feed, yet the form must still send its id 16.
  await hear([])
  await write(' 马上处理 ')

  const filled = ['人员聚集', '外委队', '马上处理']
  const { sent, answerWith } = refusing('/analysis/handleAbnormal')
  // Two taps at once must lead to one request.
  await Promise.all([tap('确 定'), tap('确 定')])
  expect(sent).toEqual([{ userId: 'team-01', id: '16', remark: '马上处理', status: '2' }])
  expect(told().slice(2)).toEqual(['指派失败!'])
  expect(fields()).toEqual(filled)

  answerWith({}, 503)
  await tap('确 定')
  expect(told()).toContain('服务不可用')
  expect(fields()).toEqual(filled)

  await write('')
  answerWith({ status: '1' })
  await tap('确 定')
  // The first two requests were the refusal and the 503. An emptied remark is left out of the
  // third altogether, not sent as empty text.
  expect(sent.slice(2)).toEqual([{ userId: 'team-01', id: '16', status: '2' }])
  expect(told()).toContain('指派成功!')
  expect(fields()).toEqual(['', '', ''])
  form.unmount()
})

it('reports what was missed once all is filled, at the time at which its sheet was opened', async () => {
  // Only the date is faked. Real timers keep running, which `open` needs for its `setTimeout`.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-05T09:15:02') })
  const { form, hear, choose, write, fields, tap, told } = await open(MissingReport, '赵军')
  await hear([], ['未戴安全帽', '人员聚集'])
  const openTimes = () => form.findAll('.van-field')[2]?.trigger('click')
  await tap('重 置')
  await tap('确 定')
  await write(' 有人攀爬护栏 ')
  await tap('确 定')
  await choose(0, 1)
  await hear([], ['未戴安全帽'])
  await tap('确 定')
  await openTimes()
  // Closes the sheet without a choice. The second opening at 09:16:40 then sets the time that is
  // offered, not the first at 09:15:02.
  document.dispatchEvent(new Event('backbutton'))
  await nextTick()
  vi.setSystemTime(new Date('2026-03-05T09:16:40'))
  await openTimes()
  await choose(1, 0)
  await tap('确 定')
  // Each tap names only the first thing that is missing, so the hints show the order in which the
  // fields are checked.
  expect(told()).toEqual([
    '没有需要重置的内容！',
    '请输入报警事件！',
    '请选择所属规则！',
    '请选择报警时间！',
    '请选择报警等级！',
  ])
  await choose(2, 1)

  const { sent, answerWith } = refusing('/analysis/markAbnormal')
  await tap('确 定')
  const time = '2026-03-05 09:16:40'
  expect(sent).toEqual([{ configId: POINT, value: '有人攀爬护栏', time, roleName: '人员聚集', level: '2' }])
  answerWith({}, 503)
  await tap('确 定')
  expect(told().slice(5)).toEqual(['提交失败!', '服务不可用', '提交失败!'])
  expect(fields()?.slice(1)).toEqual(['人员聚集', time, '一般'])
  form.unmount()
  vi.useRealTimers()
})

// `sheets` is how many sheets need a choice before the form is complete.
it.each([
  { screen: MissingReport, path: '/markAbnormal', done: '提交成功!', text: '有人攀爬护栏', sheets: 3 },
  { screen: FalseAlarm, path: '/cancelAbnormal', done: '取消报警成功!', id: 19, sheets: 1 },
  { screen: AlarmManagement, path: '/handleAbnormal', done: '指派成功!', id: 16, sheets: 2 },
  { screen: AlarmManagement, path: '/handleAbnormal', done: '处置成功!', id: 17, sheets: 1, user: '赵军' },
])('$done is true of one request, though its answer gets lost', async ({ screen, path, done, sheets, ...more }) => {
  const personName = [{ username: '赵军', phone: zhao }]
  const { form, hear, choose, write, tap, told } = await open(screen, more.user ?? '孙丽', { personName })
  await hear([{ ...helmet, id: more.id }], ['人员聚集'])
  if (more.text) await write(more.text)
  // Opens every sheet once, because the time to choose is set when its sheet opens.
  for (const field of form.findAll('.van-field')) await field.trigger('click')
  for (let place = 0; place < sheets; place++) await choose(place, 0)

  const usual = services.app.fetch
  const spy = vi.spyOn(services.app, 'fetch').mockImplementation(async (request, ...rest) => {
    // The service handles the request first and only its answer is replaced. The second tap must
    // therefore find the stored report by looking it up, as sending again would make a second
    // request.
    const answer = await usual(request, ...rest)
    return request.url.includes(path) ? new Response(null, { status: 504 }) : answer
  })
  await tap('确 定')
  await vi.waitFor(() => expect(told()).toContain('网关超时'))
  // The second tap has to wait until the toast of the first no longer blocks taps.
  await vi.waitFor(() => expect(toast.blocksTaps()).toBe(false))
  await tap('确 定')
  await vi.waitFor(() => expect(told()).toContain(done))
  expect(spy.mock.calls.filter(([{ url }]) => url.includes(path))).toHaveLength(1)
  // Whoever has gone on isn't led back later, when nobody is signed in any more.
  await router.push('/hd/home')
  form.unmount()
})

it('shows what became of an alarm in place of a later word about it', async () => {
  const tell = vi.spyOn(dialog, 'tell').mockResolvedValue(true)
  const { form, hear, choose, write, tap, told } = await open(AlarmManagement, '赵军')
  await hear([{ ...helmet, id: 20 }])
  await choose(0, 0)
  await write('已劝离')
  loseAnswer(services, '/handleAbnormal')
  await tap('确 定')
  await vi.waitFor(() => expect(told()).toContain('网关超时'))
  // The first text is already stored and can't be changed. The form must not claim success for the
  // second: it tells the user so and opens the record of alarm 20.
  await write('已撤离')
  await tap('确 定')
  await vi.waitFor(() => expect(router.currentRoute.value.fullPath).toBe('/hd/disposalRecord?id=20'))
  expect(tell).toHaveBeenCalledWith(expect.stringContaining('没有提交'))
  form.unmount()
})

it('opens an administrator’s word about his own disposal again, and not the empty form beside it', async () => {
  const { form, write } = await open(AlarmManagement, '孙丽')
  await form.findAll('.van-tab')[1]?.trigger('click')
  await write('已劝离')
  await useAuthorization().logout(true)
  form.unmount()
  const again = await open(AlarmManagement, '孙丽')
  // `fields` reads only the visible part, so this also proves that the second tab is open again.
  expect(again.fields()).toContain('已劝离')
  again.form.unmount()
})

it('keeps its choices in their places while somebody chooses', async () => {
  const { form, hear, offered } = await open(FalseAlarm, '孙丽')
  await form.get('.van-field').trigger('click')
  await hear([belt, helmet])
  // Were the list to shrink under an open sheet, a tap could hit another alarm than the one aimed
  // at. The new list is taken over once the sheet has closed.
  await hear([helmet])
  expect(offered()).toEqual(['人员聚集', '未戴安全帽'])
  document.dispatchEvent(new Event('backbutton'))
  await nextTick()
  expect(offered()).toEqual(['未戴安全帽'])
  form.unmount()
})

it('tells alarms of one name apart by their beginnings, and people by their numbers', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-05T00:10:00') })
  onTestFinished(() => void vi.useRealTimers())
  const found = videoAlarmsOf(services.world)
  const point = found.points.find(({ configId }) => configId === POINT) as Point
  // The two begin on either side of midnight, and a request for events covers one day, so both
  // days must be asked for. The other two ids are unknown to the service and can only be numbered.
  const raised = ['2026-03-05 00:01:30', '2026-03-04 23:58:07'].map((time) => found.raise(point, '聚集', 1, time))
  const alarms = [...raised, { id: 'unlisted' }, { id: 'another' }].map(({ id }) => ({ id, value: '聚集' }))
  const personName = [zhao, '13900000000'].map((phone) => ({ username: '赵军', phone }))
  const { form, hear, offered, choose, fields, told } = await open(AlarmManagement, '孙丽', { personName })
  expect(offered(1)).toEqual([`赵军 ${zhao}`, '赵军 13900000000'])

  const lost = answer(services, '/getHistoryList', {}, 503)
  await hear([...alarms, helmet])
  await flushPromises()
  // Without beginnings the four equal names get their places, 1 to 4. The fifth name occurs once
  // and stays as it is.
  expect(offered()).toEqual(['聚集 第1个', '聚集 第2个', '聚集 第3个', '聚集 第4个', '未戴安全帽'])
  lost.mockRestore()
  // Opening the sheet asks for the beginnings again. The failed attempt before it isn't told to
  // the user, as the numbers still tell the alarms apart.
  await form.get('.van-field').trigger('click')
  const times = ['聚集 03-05 00:01:30', '聚集 03-04 23:58:07']
  await vi.waitFor(() => expect(offered()).toEqual([...times, '聚集 第3个', '聚集 第4个', '未戴安全帽']))
  await choose(0, 1)
  expect(fields()?.[0]).toBe(times[1])
  expect(told()).toEqual([])
  form.unmount()
})

it('asks for the disposers where the screen before had none yet, until it is told', async () => {
  const { form, offered, told } = await open(AlarmManagement, '孙丽', { personName: [] })
  // The refusal has no `data`, so `readList` throws. The failure must not be kept as an empty
  // answer, or the second look wouldn't ask again.
  const { answerWith } = refusing('/analysis/getHistoryList')
  const look = async () => {
    await form.findAll('.van-field')[1]?.trigger('click')
    await flushPromises()
    return offered(1)
  }
  expect(await look()).toEqual([])
  expect(told()).toEqual(['请求失败'])
  answerWith({ data: { personName: [{ username: '外委队', phone: 'team-01' }] } })
  expect(await look()).toEqual(['外委队'])
  form.unmount()
})

it.each([
  ['您没有权限误报警！', FalseAlarm],
  ['您没有权限漏报警！', MissingReport],
])('%s is all that somebody without a role is told', async (refusal, screen) => {
  const { form, tap, told } = await open(screen, '王大勇')
  await tap('确 定')
  // The refusal comes before the check of the fields, so no hint about missing input joins it.
  expect(told()).toEqual([refusal])
  form.unmount()
})

it('calls an alarm off, and comes back as it was written after a lost session', async () => {
  const first = await open(FalseAlarm, '孙丽')
  await first.hear([belt, helmet])
  const { sent } = refusing('/analysis/cancelAbnormal')
  window.dispatchEvent(new Event('input'))
  await first.choose(0, 1)
  await first.tap('确 定')
  expect(sent).toEqual([{ id: '17' }])
  expect(first.told()).toEqual(['取消报警失败!'])
  await useAuthorization().logout(true)
  first.form.unmount()

  const next = await open(FalseAlarm, '孙丽')
  // The second screen has heard nothing from the feed, so the name can only come from what was
  // kept.
  expect(next.fields()).toEqual(['未戴安全帽'])
  next.form.unmount()
})

it('makes room for the keyboard where something is typed', async () => {
  const feet: boolean[] = []
  for (const screen of [AlarmManagement, MissingReport, FalseAlarm]) {
    const { form } = await open(screen, '赵军')
    // The stub stays between rounds, so each form sees the window shrink by another 300, as when a
    // keyboard opens.
    vi.stubGlobal('innerHeight', window.innerHeight - 300)
    window.dispatchEvent(new Event('resize'))
    await nextTick()
    feet.push(form.get('.vx-button-group').isVisible())
    form.unmount()
  }
  // The buttons give way in the two forms with a text to write. The third only offers a choice and
  // keeps them.
  expect(feet).toEqual([false, false, true])
})
