/*
 * Drives the screen for quick disposal through the real router and a test service, and compares
 * the filters that reach the service. `open` enters by way of another route, because the route
 * that is left decides which tab opens. That tab is kept outside the component and outlives a
 * test, so each test navigates anew.
 */
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { afterEach, beforeAll, expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { answer, keepScreens, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../backend/services'
import QuickDisposal from './QuickDisposal.vue'

let services: Services
beforeAll(async () => {
  // No message ever arrives by this socket, but closing it has to work.
  vi.stubGlobal(
    'WebSocket',
    class {
      close() {}
    },
  )
  services = await startForTest('mine')
  // Its own guard chooses the tab, and runs only where the router knows the screen.
  keepScreens({ '/hd/quickDisposal': QuickDisposal })
  // An alarm user, who may not assign from the list; the test of the hint relies on that.
  await signInForTest('赵军')
})
enableAutoUnmount(afterEach)

const event = {
  id: 1,
  configId: 7,
  value: '人员聚集',
  level: '2',
  startTime: '2023-03-01 08:05:09',
  endTime: '2023-03-05 23:00:00',
}
/**
 * The answer is put in place after the first route and before the second, so the screen finds it
 * when it loads.
 */
async function open(from: string) {
  await router.push(from)
  const spy = answer(services, '/getHistoryList', { data: { list: [event], total: 1, monitorName: ['主井口'] } })
  await router.push('/hd/quickDisposal')
  const screen = mount(QuickDisposal, {
    attachTo: document.body,
    global: { plugins: [router], stubs: { EventClip: true, DispatchTabs: true } },
  })
  await vi.waitFor(() => expect(screen.findAll('.quick-event')).toHaveLength(1))
  // Compares the whole text and throws where nothing matches, so a wrong label fails at the tap
  // itself.
  const tap = async (selector: string, text: string) => {
    const found = screen.findAll(selector).find((element) => element.text() === text)
    if (!found) throw new Error(`no ${text}`)
    await found.trigger('click')
    await flushPromises()
  }
  /** What the list was asked for, without what is always asked. */
  const asked = () =>
    spy.mock.calls
      .map(([request]) => new URL(request.url))
      .filter(({ pathname }) => pathname.endsWith('/getHistoryList'))
      .map(({ searchParams }) => {
        // `searchParams` reads a bare "+" as a space. The "+" in the expected days therefore shows
        // that it was sent encoded.
        const { page, pageSize, isPage, ...filters } = Object.fromEntries(searchParams)
        return filters
      })
  return { screen, tap, asked }
}

// The five requests come from opening, the refresh, the level, the point and the tab. Picking days
// asks for nothing by itself.
it('takes days along with the next filter, and forgets all filters at the title of the open tab', async () => {
  const { screen, tap, asked } = await open('/platform/main')
  const choose = async (menu: string, option: string) => {
    await tap('.van-dropdown-menu__item', menu)
    await tap('.van-dropdown-item__option', option)
  }
  await tap('.van-dropdown-menu__item', '选择时间')
  const calendar = screen.getComponent({ name: 'van-calendar' }).vm
  const [first, last] = [new Date(2024, 2, 5), new Date(2024, 2, 9)]
  // Only half a range is picked when the button is tapped, and that sends nothing either.
  calendar.$emit('select', [first])
  await flushPromises()
  await tap('footer button', '确 认')
  calendar.$emit('confirm', [first, last])
  await flushPromises()
  // Even this request goes without the days, which wait for the next filter.
  screen.getComponent({ name: 'van-pull-refresh' }).vm.$emit('refresh')
  await flushPromises()
  await choose('全部报警', '严重')
  await choose('全部监测点', '主井口')
  // The menu now bears the name of the chosen point. Choosing the same again asks for nothing.
  await choose('主井口', '主井口')
  await tap('.van-tab', '未处置')
  const days = { startTime: '2024-03-05+00:00:00', endTime: '2024-03-09+00:00:00' }
  expect(asked()).toEqual([
    { status: '01' },
    { status: '01' },
    { status: '01', level: '1', ...days },
    { status: '01', level: '1', monitorName: '主井口', ...days },
    { status: '01' },
  ])
  expect(screen.find('.van-dropdown-menu__bar').text()).toBe('全部监测点全部报警选择时间')
})

it('goes on among the events that are done for whoever comes from a record', async () => {
  const { screen, asked } = await open('/hd/disposalRecord?id=10')
  expect(asked()).toEqual([{ status: '02' }])
  expect(screen.get('.quick-event').text()).toBe(
    '人员聚集一般开始时间：3月01日 星期三 08 : 05 : 09结束时间：3月05日 星期日 23 : 00 : 00',
  )
})

it('tells an alarm user whom to ask', async () => {
  const hint = vi.spyOn(toast, 'hint').mockReturnValue()
  const { tap } = await open('/platform/main')
  await tap('.quick-event button', '处置报警')
  expect(hint).toHaveBeenCalledWith('您没有权限处置,请联系管理员！')
})

// `open` can't be used here, since it waits for a row that never comes.
it('takes an answer without data for a refusal, not for an empty list', async () => {
  vi.spyOn(toast, 'fail').mockReturnValue()
  await router.push('/platform/main')
  answer(services, '/getHistoryList', { status: '0', data: null })
  await router.push('/hd/quickDisposal')
  const screen = mount(QuickDisposal, { global: { plugins: [router], stubs: { EventClip: true, DispatchTabs: true } } })
  await vi.waitFor(() => expect(screen.text()).toContain('请求失败，点击重新加载'))
  expect(screen.text()).not.toContain('暂无数据')
})
