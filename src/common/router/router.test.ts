import { beforeEach, expect, it, vi } from 'vitest'
import { connect } from '../session'
import { toast } from '../toast'
import { route } from './route'
import { loadRouterConfigs, router } from './router'

const screen = async () => ({ template: '' })
const session = { accessToken: '', mineCode: '', mineName: '', userModules: [], logout: vi.fn() }
const visitLog = { saveRouterLog: vi.fn(), SET_ENTER_PAGE_TIME: vi.fn() }
const at = () => router.currentRoute.value.path

loadRouterConfigs([
  route('/login', 'Login', '登录页面', screen, { anon: true }),
  route('/platform/main', 'platform-main', '首页', screen),
  route('/mine', 'mine', '煤矿', screen),
  route('/quiet', 'quiet', '说明', screen, { log: false }),
])

beforeEach(async () => {
  connect({ session, visitLog })
  visitLog.saveRouterLog.mockResolvedValue(undefined)
  session.accessToken = ''
  await router.push('/login')
  visitLog.saveRouterLog.mockClear()
})

it('opens nothing but anonymous screens without a session', async () => {
  const fail = vi.spyOn(toast, 'fail').mockReturnValue()
  await router.push('/mine')
  expect(at()).toBe('/login')
  expect(fail).toHaveBeenCalledWith('认证失效，重新登录')
  expect(visitLog.saveRouterLog).not.toHaveBeenCalled()
})

it('takes a signed-in user past the login, and reports the visits that count', async () => {
  session.accessToken = 'token'
  await router.push('/mine')
  await router.push('/login')
  expect(at()).toBe('/platform/main')
  await router.push('/quiet')
  await router.push('/mine')
  const visits = visitLog.saveRouterLog.mock.calls.map(([{ from }]) => from.meta.page)
  expect(new Set(visits)).toEqual(new Set(['登录页面', '煤矿', '首页']))
  expect(visitLog.SET_ENTER_PAGE_TIME).toHaveBeenLastCalledWith(
    expect.stringMatching(/^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d$/),
  )
})

it('goes on when a visit cannot be reported', async () => {
  vi.spyOn(console, 'error').mockReturnValue()
  visitLog.saveRouterLog.mockRejectedValue(new Error('offline'))
  session.accessToken = 'token'
  await router.push('/mine')
  expect(at()).toBe('/mine')
})
