/*
 * Opens the detail of one point as different users and checks where its buttons lead, what they
 * hand on and how the day is named. `open` signs in, serves four events and returns a function
 * that taps each button a selector finds and puts every outcome into one short text. The test of
 * midnight mounts the screen itself, since it moves the clock.
 */
import { enableAutoUnmount, mount } from '@vue/test-utils'
import { afterEach, beforeAll, expect, it, onTestFinished, vi } from 'vitest'
import { openPath } from '@/common/router/openPath'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { answer, keepScreens, phoneOf, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../backend/services'
import PointDetail from './PointDetail.vue'

// Vitest lifts this above the imports, so the screen gets the replaced `openPath` too.
vi.mock('@/common/router/openPath', () => ({ openPath: vi.fn() }))

let services: Services
beforeAll(async () => {
  vi.stubGlobal(
    'WebSocket',
    class {
      close() {}
    },
  )
  services = await startForTest('mine')
  keepScreens()
})
enableAutoUnmount(afterEach)

/**
 * The "&" and the spaces would break the query if the name weren't encoded.
 */
const persons = [{ username: '赵军 & 王大勇', phone: phoneOf('赵军') }]
/**
 * One event for each case: not assigned, given to 赵军, given to 王大勇, and done. The codes and user
 * ids mix numbers with texts, which have to count as equal.
 */
const events = [
  { id: 1, configId: 7, value: '人员聚集', is_handle: 0 },
  { id: 2, configId: 7, is_handle: '2', userId: Number(phoneOf('赵军')) },
  { id: 3, configId: 7, is_handle: 2, userId: phoneOf('王大勇') },
  { id: 4, configId: 7, is_handle: 1 },
]

/** Where a tap leads, or what it says instead. */
async function open(name: string) {
  await signInForTest(name)
  await router.push('/hd/detail?configId=7&location=主井口')
  answer(services, '/getHistoryList', { data: { list: events, total: '4', personName: persons } })
  const hint = vi.spyOn(toast, 'hint').mockReturnValue()
  const screen = mount(PointDetail, { global: { plugins: [router], stubs: { EventClip: true, VideoPlayer: true } } })
  await vi.waitFor(() => expect(screen.findAll('.day-event')).toHaveLength(4))
  return async (selector: string) => {
    const results: string[] = []
    for (const button of screen.findAll(selector)) {
      // Both are cleared before each tap, so that `lastCall` can't stem from the button before.
      vi.mocked(openPath).mockClear()
      hint.mockClear()
      await button.trigger('click')
      // A path goes before a hint. A hint has no "?", which leaves the query undefined and its
      // parameters empty.
      const [path, query] = String(vi.mocked(openPath).mock.lastCall?.[0] ?? hint.mock.lastCall?.[0]).split('?')
      const onlyDisposes = new URLSearchParams(query).get('isDisabled') === 'true'
      const isPale = button.classes('van-button--plain')
      results.push([isPale && '(pale)', path, onlyDisposes && 'to dispose'].filter(Boolean).join(' '))
    }
    return results
  }
}

const NO = '您没有权限处置！'
const LATER = '暂时不支持该功能！'
// 孙丽 may assign and dispose of everything open. 赵军 may only dispose of what was given to him. 王大勇
// has no alarm role, yet may dispose of event 3, because it is his. The record of the event that
// is done opens for all three.
it.each([
  {
    name: '孙丽',
    buttons: ['/hd/management', '/hd/management to dispose', '/hd/management to dispose', '/hd/disposalRecord'],
    icons: [LATER, LATER, '/hd/missingReport', '/hd/misreport', '/hd/management'],
  },
  {
    name: '赵军',
    buttons: [`(pale) ${NO}`, '/hd/management to dispose', `(pale) ${NO}`, '/hd/disposalRecord'],
    icons: [LATER, LATER, '/hd/missingReport', '/hd/misreport', '/hd/management to dispose'],
  },
  {
    name: '王大勇',
    buttons: [`(pale) ${NO}`, `(pale) ${NO}`, '/hd/management to dispose', '/hd/disposalRecord'],
    icons: [LATER, LATER, '您没有权限漏报警！', '您没有权限误报警！', NO],
  },
])('$name goes on from where the rights allow it', async ({ name, buttons, icons }) => {
  const tap = await open(name)
  expect(await tap('.day-event .van-button')).toEqual(buttons)
  expect(await tap('.actions button')).toEqual(icons)
})

it('hands on the event, and to whom it may be given', async () => {
  const tap = await open('孙丽')
  await tap('.day-event:first-child .van-button')
  const query = new URLSearchParams(String(vi.mocked(openPath).mock.lastCall?.[0]).split('?')[1])
  expect(query.get('configId')).toBe('7')
  expect(JSON.parse(query.get('personName') ?? '')).toEqual(persons)
  // A list even for a single event.
  expect(JSON.parse(query.get('exceptionList') ?? '')).toEqual([events[0]])
})

it('offers the new day where it stood over midnight, and names any other', async () => {
  // Only `Date` is faked; timers go on running.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-05T23:50:00') })
  onTestFinished(() => void vi.useRealTimers())
  await signInForTest('赵军')
  await router.push('/hd/detail?configId=7')
  const stubs = { EventClip: true, VideoPlayer: true, VanCalendar: true }
  const screen = mount(PointDetail, { global: { plugins: [router], stubs } })
  const heading = () => screen.get('h2').text()
  expect(heading()).toMatch(/^今日异常 /)
  vi.setSystemTime(new Date('2026-03-06T00:10:00'))
  await screen.get('[aria-label="选择日期"]').trigger('click')
  const calendar = screen.getComponent({ name: 'van-calendar' })
  // The last day on offer is worked out anew at opening, and the day still shown loses its "今日".
  expect(calendar.props('maxDate').getDate()).toBe(6)
  expect(heading()).toMatch(/^03-05 异常 /)
  // Without a zone the text is read as local time, so the day can't shift.
  const choose = (day: string) => calendar.vm.$emit('confirm', new Date(day))
  await choose('2026-03-06T00:00')
  expect(heading()).toMatch(/^今日异常 /)
  // The year is written only where it isn't the current one: "03-05" before, "2025-05-21" here.
  await choose('2025-05-21T00:00')
  expect(heading()).toMatch(/^2025-05-21 异常 /)
})
