/*
 * Mounts the home screen with spies in place of the service, the feed, the toasts and the
 * navigation, and reads the outcome from the page, the calls and the collected texts. `openHome`
 * signs a user in before it mounts, then hands back what a test needs to tap and to speak as the
 * feed. The gauge and the choice of playing cards are tried on their own, without the screen.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { afterEach, expect, it, vi } from 'vitest'
import { effectScope, shallowRef } from 'vue'
import { routerKey } from 'vue-router'
import * as paths from '@/common/router/openPath'
import { toast } from '@/common/toast'
import { useAuthorization } from '@/modules/account/store'
import { heidengApi, type MonitorPoint } from '../api'
import * as feed from '../feed'
import DispatchHome from './DispatchHome.vue'
import LiquidGauge from './LiquidGauge.vue'
import { usePlaying } from './playing'

/**
 * The number `id` and the text `configId` differ, so a call that sends the wrong one of them is
 * noticed.
 */
const point = { id: 7, configId: 'C7', location: '主井口', monitorStatus: '01', isAttention: '0', num: 2, list: [] }
const people = [{ username: '李 强', phone: '138' }]
const answer = (data: unknown) => ({ data }) as never
const listOf = (...list: Partial<MonitorPoint>[]) => answer({ data: { list, total: list.length, personName: people } })

/**
 * The given answers are used up in order by the first calls for cameras; later calls get the
 * single `point`. "BJADMIN" always stands second among the roles, so the refusals for "OTHER" also
 * prove that only the first role counts.
 */
async function openHome(role = 'BJADMIN', ...answers: unknown[]) {
  useAuthorization().SET_USER_INFO({ roles: [role, 'BJADMIN'] } as never)
  useAuthorization().SET_ACCOUNT_INFO({ username: '139' })
  let hear = (_: feed.LiveFeedMessage) => {}
  vi.spyOn(feed, 'useLiveFeed').mockImplementation((own) => {
    const message = shallowRef<feed.LiveFeedMessage>()
    // Serves both ways of listening: the ref that is returned and the callback. Where several
    // components listen, `hear` reaches the one that subscribed last.
    hear = (news) => {
      message.value = news
      own?.(news)
    }
    return message
  })
  const ask = vi.spyOn(heidengApi, 'getVideoList').mockResolvedValue(listOf(point))
  for (const one of answers) ask.mockImplementationOnce(async () => one as never)
  const count = vi.spyOn(heidengApi, 'getNum').mockResolvedValue(answer({ data: { focusNum: 1, focusAbnormalNum: 0 } }))
  const told: string[] = []
  for (const kind of ['hint', 'fail', 'success'] as const)
    vi.spyOn(toast, kind).mockImplementation(
      (text: unknown) => void told.push(text instanceof Error ? text.message : `${text}`),
    )
  const opened: string[] = []
  // Decoding makes the expected paths readable, but leaves a "+" as it is.
  vi.spyOn(paths, 'openPath').mockImplementation((path) => void opened.push(decodeURIComponent(path)))
  const home = mount(DispatchHome, {
    attachTo: document.body,
    // The tab bar goes on measuring itself when the page of a test has gone.
    global: { provide: { [routerKey as symbol]: {} }, stubs: { DispatchTabs: true } },
  })
  // What the page's list does once it is laid out.
  if (!ask.mock.calls.length) home.findComponent({ name: 'van-list' }).vm.$emit('load')
  await flushPromises()
  // Part of the text is enough, so "关注" also finds a button that reads "已关注". Without a match
  // nothing is tapped, and the test fails only at its outcome.
  const tap = async (text: string) => {
    await home
      .findAll('button')
      .find((button) => button.text().includes(text))
      ?.trigger('click')
    await flushPromises()
  }
  return { home, ask, count, told, opened, tap, hear: (message: object) => hear({ info: [], ...message }) }
}
afterEach(() => {
  document.body.innerHTML = ''
})

/**
 * The one space, in the name, travels as "+".
 */
const PERSON = JSON.stringify(people).replace(' ', '+')
it.each([
  ['BJADMIN', '漏报警', '/hd/missingReport?configId=C7'],
  ['BJUSER', '误报警', '/hd/misreport?configId=C7'],
  ['BJADMIN', '处置', `/hd/management?configId=C7&personName=${PERSON}`],
  ['BJUSER', '处置', `/hd/management?configId=C7&personName=${PERSON}&isDisabled=true`],
  ['OTHER', '主井口', '/hd/detail?configId=C7&location=主井口'],
  ['OTHER', '漏报警', '您没有权限漏报警！'],
  ['OTHER', '误报警', '您没有权限误报警！'],
  ['OTHER', '处置', '您没有权限处置报警！'],
  ['OTHER', '关注', '您没有权限关注！'],
])('leads %s by "%s" to %s', async (role, button, outcome) => {
  const { opened, told, tap } = await openHome(role)
  await tap(button)
  // Both lists are compared as one, so a refusal that still opened a path would fail.
  expect([...opened, ...told]).toEqual([outcome])
})

it('offers nothing at a point that is offline, and calls it neither good nor open', async () => {
  const { home, opened, told, tap } = await openHome('BJADMIN', listOf({ ...point, monitorStatus: '02', num: 0 }))
  await tap('主井口')
  expect([opened, told]).toEqual([[], ['抱歉您没有权限查看详情！']])
  expect([home.find('.point-card footer').exists(), home.find('.point-card').text()]).toEqual([false, '主井口'])
})

it('takes an answer without data for a refusal, not for a mine without cameras', async () => {
  const { home } = await openHome('BJADMIN', answer({ code: 0, data: null }))
  expect(home.text()).toContain('请求失败，点击重新加载')
  expect(home.text()).not.toContain('暂无数据')
})

// The last column counts the calls of `getNum`: one at opening, and a second only after a change
// that succeeded. An answer without a status fails for following but passes for cancelling, whose
// `done` also holds an empty text. "维护中" must not show, since the fixed failure text takes
// precedence.
it.each([
  ['0', 'getAttention', { status: '1' }, '关注成功！！', '已关注', 2],
  [0, 'getAttention', { status: '0' }, '关注失败！', '关注', 1],
  ['0', 'getAttention', {}, '关注失败！', '关注', 1],
  ['1', 'getCancelAttention', {}, '取消关注成功！！', '关注', 2],
  ['1', 'getCancelAttention', { status: '0' }, '取消关注失败！', '已关注', 1],
  ['1', 'getCancelAttention', { code: 500, msg: '维护中' }, '取消关注失败！', '已关注', 1],
] as const)(
  'where a point says %s, %s answered by %j is "%s"',
  async (isAttention, call, said, text, shown, counts) => {
    const { home, count, told, tap } = await openHome('BJUSER', listOf({ ...point, isAttention }))
    const change = vi.spyOn(heidengApi, call).mockResolvedValue(answer(said))
    await tap('关注')
    expect([change.mock.calls, told]).toEqual([[['139', 7]], [text]])
    expect([home.find('.point-card footer button').text(), count.mock.calls.length]).toEqual([shown, counts])
  },
)

// Each choice of a filter asks at once with the last words; " 井口 " is sent trimmed.
it('keeps the words under every filter, and sends only what is set', async () => {
  const { home, ask } = await openHome()
  const choose = async (value: number) => {
    await home.find('.van-dropdown-menu__bar > *').trigger('click')
    await flushPromises()
    // Options are taken by their place, which matches `value` in `filters`: 2 is "待处置".
    const options = document.querySelectorAll<HTMLElement>('.van-dropdown-item__option')
    options[value]?.click()
    await flushPromises()
  }
  const search = async (text: string) => {
    // This first submit sends no request. The input is looked up only after it.
    await home.find('form').trigger('submit')
    await home.find('input').setValue(text)
    await home.find('form').trigger('submit')
    await flushPromises()
  }
  await choose(2)
  await search(' 井口 ')
  await choose(3)
  await search('')
  await choose(0)
  const query = { page: 1, pageSize: 2, userId: '139' }
  // `toEqual` treats a key that holds undefined as absent, so the first two queries pass without
  // `allLike`. After the empty search it has to be there as ''.
  expect(ask.mock.calls.map(([sent]) => sent)).toEqual([
    query,
    { ...query, isHandle: '00' },
    { ...query, isHandle: '00', allLike: '井口' },
    { ...query, attention: true, allLike: '井口' },
    { ...query, attention: true, allLike: '' },
    { ...query, allLike: '' },
  ])
  expect(home.find('input').exists()).toBe(false)
})

it('follows the feed in gauges and cards, whatever type an id has', async () => {
  // The number 7 here has to match the text '7' in the news.
  const seven = { ...point, configId: 7, monitorStatus: 1 }
  const { home, hear, count } = await openHome('BJUSER', listOf(seven, { ...point, configId: '8' }))
  const gauges = () => home.findAll('.liquid-gauge b').map((gauge) => gauge.text())
  // Only the middle gauge has figures yet, from `getNum`; the outer two wait for the feed.
  expect(gauges()).toEqual(['--', '0/1', '--'])
  const liveInfo = { configId: '7', num: 3, list: [{ id: 1, value: '人员聚集' }] }
  hear({ monitorAbnormalNum: 1, monitorNum: '6', droppedNum: 0, accessNum: 0, info: [{ liveInfo }] })
  await home.vm.$nextTick()
  expect(gauges()).toEqual(['1/6', '0/1', '0/0'])
  await home.find('.state-badge button').trigger('click')
  // The 3 comes from `num`, not from the list, which holds one alarm. The second card isn't in the
  // news and keeps its 2.
  expect(home.findAll('.state-badge').map((badge) => badge.text())).toEqual(['异常 3 条 人员聚集', '异常 2 条'])

  // Set before the news arrives, because the news carries no figures for followed points: 1/1 can
  // only come from asking `getNum` again.
  count.mockResolvedValue(answer({ data: { focusNum: 1, focusAbnormalNum: 1 } }))
  hear({ info: [{ liveInfo: { ...liveInfo, num: 0 } }] })
  await flushPromises()
  expect(gauges()[1]).toBe('1/1')
  expect(home.findAll('.state-badge').map((badge) => badge.text())).toEqual(['正常', '异常 2 条'])
})

// The depth is how far the water is shifted down. Nothing among nothing gives 100 and not NaN, and
// a part above its whole ends at -6 while the text still says 9/6.
it.each([
  [undefined, 6, '--/6', 100],
  [0, 0, '0/0', 100],
  ['9', 6, '9/6', -6],
])('fills the gauge of %s among %s as "%s"', (part, whole, text, depth) => {
  const gauge = mount(LiquidGauge, { props: { label: '异常数', part, whole } })
  expect([gauge.find('b').text(), gauge.find('.water').attributes('style')]).toEqual([
    text,
    expect.stringContaining(`translateY(${depth}%)`),
  ])
})

it('lets two cards play where the page stands, whatever their height, until it is scrolled on', () => {
  vi.useFakeTimers()
  let tops = [300, 560]
  // `usePlaying` cleans up with its scope, so it is run in one that the test can stop.
  const scope = effectScope()
  const { playing, follow, toggle } = scope.run(() =>
    usePlaying(() => tops.map((offsetTop) => ({ offsetTop }) as HTMLElement)),
  ) as ReturnType<typeof usePlaying>
  const scroll = (to: number) => {
    vi.spyOn(window, 'scrollY', 'get').mockReturnValue(to)
    window.dispatchEvent(new Event('scroll'))
  }
  follow()
  toggle(1)
  tops = [300, 560, 760, 1020, 1280]
  // Cards 0 and 1 started at first, and the tap stopped 1. More cards are loaded now, but the
  // place is still 0, so `follow` leaves the user's choice alone.
  follow()
  expect([...playing.value]).toEqual([0])

  // Where a swipe ends counts, however soon that is after it began.
  for (const to of [100, 300, 500]) scroll(to)
  vi.advanceTimersByTime(1000)
  // The first scroll starts the timer, yet the position is read when it fires, at 500. Measured
  // from the first card the tops are 0, 260, 460, 720 and 980; three are passed, so cards 2 and 3
  // play.
  expect([...playing.value]).toEqual([2, 3])
  scope.stop()
  vi.useRealTimers()
})
