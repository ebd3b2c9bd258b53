/*
 * Tests the mine's home against test services that are started and signed in to once for the whole
 * run. Single answers are replaced where a case needs them, and toast.fail is mocked, so that an
 * error message can be read from the spy.
 */
import { flushPromises, mount } from '@vue/test-utils'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { constantRepo } from '@/common/constant/constantRepo'
import { toast } from '@/common/toast'
import { answer, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../backend/services'
import AppIndex from './screens/AppIndex.vue'
import { useCounters } from './screens/counters'
import { confirmLoginByCode } from './screens/loginCode'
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

it('shows "--" for a figure without an answer, and an answered 0 as 0', async () => {
  // The empty text passes through `|| 0` in the counter and becomes 0, the third figure expected
  // below.
  answer(services, 'StaffNum', { code: 0, data: { totalNum: '' } })
  const { figures, load } = useCounters()
  expect(figures.value.map(({ value }) => value)).toEqual(['--', '--', '--', '--'])
  await load()
  expect(figures.value.map(({ value }) => value)).toEqual([92.5, 2, 0, 48])
  expect(fail).not.toHaveBeenCalled()
})

it('keeps the figures that it has when all of them fail, and says so once', async () => {
  const { figures, load } = useCounters()
  await load()
  const before = figures.value.map(({ value }) => value)
  // All four counters now reject, yet load() passes on just the first message.
  answer(services, 'services.test', {}, 503)
  await load()
  expect(figures.value.map(({ value }) => value)).toEqual(before)
  expect(fail).toHaveBeenCalledTimes(1)
})

it('offers the launchers that the services name and a module has', async () => {
  const moduleGroup = { name: '', packageName: '' }
  const launcher = { code: 'SAFE_LAUNCHER', name: '自己的名字', order: 1, moduleKey: 'SAFE_JAVA', moduleGroup }
  // Registered as '自己的名字', the launcher must show as '安全监测', the name that the services give it.
  // The other two groups keep their headings without a button.
  constantRepo.registerLauncher({ ...launcher, routerPath: '/demo/index', icon: 'safe' })
  await useMineHome().getMineIndexModel()
  const index = mount(AppIndex)
  await flushPromises()
  expect(index.findAll('h2').map((title) => title.text())).toEqual(['安全监测', '生产管理', '监管协同'])
  expect(index.findAll('.icon-grid button').map((cell) => cell.text())).toEqual(['安全监测'])
})

it.each([
  ['https://example.com', '二维码超时或过期！'],
  ['stone_owl_qrcode=unknown', '二维码超时或过期！'],
])('refuses the code %s', async (text, words) => {
  // Calls back at once with the text, as if a code had been scanned.
  const scan = (found: (result: { text: string }) => void) => found({ text })
  vi.stubGlobal('cordova', { plugins: { barcodeScanner: { scan } } })
  await confirmLoginByCode()
  expect(fail).toHaveBeenCalledWith(words)
  vi.unstubAllGlobals()
})
