import { flushPromises, mount } from '@vue/test-utils'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { effectScope } from 'vue'
import { constantRepo } from '@/common/constant/constantRepo'
import { toast } from '@/common/toast'
import { answer, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../../backend/services'
import AppIndex from './overview/AppIndex.vue'
import { useCounters } from './overview/counters'
import { confirmLoginByCode } from './overview/loginCode'
import MinHomeTab from './overview/MinHomeTab.vue'
import { useMineHome } from './store'

let services: Services
let fail: ReturnType<typeof vi.spyOn>

beforeAll(async () => {
  services = await startForTest()
  await signInForTest()
})
beforeEach(() => {
  fail = vi.spyOn(toast, 'fail').mockReturnValue()
})

it.each([
  [{ code: 0, data: { totalNum: '' } }, 0],
  [{ code: 0, data: { totalNum: 0 } }, 0],
  [{ code: 0, data: {} }, '--'],
  [{ code: 0, data: null }, '--'],
  [{ code: 1, msg: '未接入', data: { totalNum: 0 } }, '--'],
])('reads %j as %s people underground', async (body, people) => {
  answer(services, 'StaffNum', body)
  const { figures, load } = useCounters()
  expect(figures.value.map(({ value }) => value)).toEqual(['--', '--', '--', '--'])
  await load()
  expect(figures.value.map(({ value }) => value)).toEqual([92.5, 2, people, 48])
  expect(fail).not.toHaveBeenCalled()
})

it('keeps the figures that it has when all of them fail, and says so once', async () => {
  const { figures, load } = useCounters()
  await load()
  const before = figures.value.map(({ value }) => value)
  answer(services, 'services.test', {}, 503)
  await load()
  expect(figures.value.map(({ value }) => value)).toEqual(before)
  expect(fail).toHaveBeenCalledTimes(1)
})

it('says nothing of a failure once the home was left', async () => {
  answer(services, 'services.test', {}, 503)
  const home = effectScope()
  const loading = home.run(useCounters)?.load()
  home.stop()
  await loading
  expect(fail).not.toHaveBeenCalled()
})

it('stands when the services know nothing of the mine', async () => {
  answer(services, 'bs-pitmon/app/', { code: 0, data: null })
  await Promise.allSettled([useMineHome().getMineIndexInfo(), useMineHome().getMineIndexModel()])
  const home = mount(MinHomeTab)
  expect(home.find('h1').text()).toBe('--')
  expect(home.findAll('h2')).toHaveLength(3)
})

it('counts the tasks that wait, whether they come as numbers or as text', async () => {
  answer(services, 'findWorkBenchTaskInfo', { code: 0, data: [{ count: '3' }, { count: 2 }, { count: null }] })
  expect(await useMineHome().getWorkBenchTaskInfo()).toBe(5)
})

it('offers the launchers that the services name and a module has', async () => {
  const moduleGroup = { name: '', packageName: '' }
  const launcher = { code: 'SAFE_LAUNCHER', name: '自己的名字', order: 1, moduleKey: 'SAFE_JAVA', moduleGroup }
  constantRepo.registerLauncher({ ...launcher, routerPath: '/demo/index', icon: 'safe' })
  await useMineHome().getMineIndexModel()
  const index = mount(AppIndex)
  await flushPromises()
  expect(index.findAll('h2').map((title) => title.text())).toEqual(['安全监测', '生产管理', '监管协同'])
  expect(index.findAll('.icon-grid button').map((cell) => cell.text())).toEqual(['安全监测', '外部检查'])
})

it.each([
  ['https://example.com', '二维码超时或过期！'],
  ['stone_owl_qrcode=unknown', '二维码超时或过期！'],
])('refuses the code %s', async (text, words) => {
  const scan = (found: (result: { text: string }) => void) => found({ text })
  vi.stubGlobal('cordova', { plugins: { barcodeScanner: { scan } } })
  await confirmLoginByCode()
  expect(fail).toHaveBeenCalledWith(words)
  vi.unstubAllGlobals()
})
