/*
 * Runs the rescue home screen against test services and checks what it shows and where its taps
 * lead. The services start once and one sign-in serves all cases. Each case mounts its own screen
 * through `open()`, which also replaces the toast and the router's push, so that paths are
 * recorded and not followed.
 */
import { enableAutoUnmount, flushPromises, mount } from '@vue/test-utils'
import { afterEach, beforeAll, expect, it, vi } from 'vitest'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { answer, keepScreens, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../backend/services'
import RescueHome from './RescueHome.vue'

let services: Services
beforeAll(async () => {
  services = await startForTest('center')
  keepScreens()
  await signInForTest('周建国')
})
enableAutoUnmount(afterEach)

/**
 * Each text is one row with its tiles joined: the figure, a unit if there is one, and the label.
 * The unit 座 is missing where the figure is unknown.
 */
const UNKNOWN = ['--救援队伍--救援大队--独立中队', '--有应急预案--无应急预案']
const WHOLE = ['4救援队伍1救援大队2独立中队', '5座有应急预案1座无应急预案']

function open() {
  vi.spyOn(toast, 'fail').mockReturnValue()
  const push = vi.spyOn(router, 'push').mockResolvedValue(undefined)
  const home = mount(RescueHome, { global: { plugins: [router], stubs: { ChartsBase: true } } })
  const figures = () => home.findAll('.figure-row').map((row) => row.text())
  const tapAll = () => Promise.all(home.findAll('.figure-row > div').map((tile) => tile.trigger('click')))
  return { home, push, figures, tapAll }
}

it.each([
  ['lost', {}, 503, '获取数据失败'],
  ['refused', { code: 1, msg: '系统维护中' }, 200, '系统维护中'],
  ['refused without a reason', { code: 1, msg: '' }, 200, '获取数据失败'],
  ['hollow', { code: 0, data: null }, 200, '获取数据失败'],
])('claims nothing and leads nowhere where the figures were %s, and asks again', async (_, body, status, text) => {
  const lost = answer(services, '/getCentMkyjRescueVo', body, status)
  const { home, push, figures, tapAll } = open()
  expect(figures()).toEqual(UNKNOWN)
  await vi.waitFor(() => expect(home.text()).toContain(`${text}重试`))
  await tapAll()
  expect(push).not.toHaveBeenCalled()
  expect([figures(), home.text().includes('救援专家数--')]).toEqual([UNKNOWN, true])

  // From here the services give their own answer again, so the retry has figures to load.
  lost.mockRestore()
  await home.get('.vx-no-result button').trigger('click')
  await vi.waitFor(() => expect(figures()).toEqual(WHOLE))
})

it('leads from every figure and sector to its own list', async () => {
  const { home, push, figures, tapAll } = open()
  await vi.waitFor(() => expect(figures()).toEqual(WHOLE))
  home.getComponent({ name: 'AreaChoice' }).vm.$emit('update:logicOrgId', '9001')
  await flushPromises()
  // A tile without a figure leads nowhere, as the cases above show, so the taps must wait until
  // the new area's figures have replaced the dashes.
  await vi.waitFor(() => expect(figures()).not.toContain(UNKNOWN[0]))
  await tapAll()
  const [experts, plans] = home.findAllComponents({ name: 'ChartsBase' })
  experts?.vm.$emit('chartClicked', { dataIndex: 0 })
  for (const dataIndex of [0, 1]) plans?.vm.$emit('chartClicked', { dataIndex })
  // The codes in `list` are cut off, as only the area and the place matter here. Five paths come
  // from the tiles, the sixth from the expert bar, the last two from the sectors.
  expect(push.mock.calls.map(([path]) => String(path).replace(/&list=.*/, ''))).toEqual([
    '/rescue/teamList?type=&orgCode=9001',
    '/rescue/teamList?type=DaDui&orgCode=9001',
    '/rescue/teamList?type=DuLiZhongDui&orgCode=9001',
    '/rescue/mineList?type=haveyuan&orgCode=9001',
    '/rescue/mineList?type=noyuan&orgCode=9001',
    '/rescue/specialist?orgCode=9001&index=0',
    '/rescue/mineList?type=zongheyuan&orgCode=9001',
    '/rescue/mineList?type=zhuanxiangyuan&orgCode=9001',
  ])
})
