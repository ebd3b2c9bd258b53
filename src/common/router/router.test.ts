/*
 * Drives the app's one router through real navigations and checks where they end, which visits
 * they report and what the user is told. The guards read a plain session object and a mocked visit
 * log at each navigation, so a test signs in by setting the token. Router and routes outlast each
 * test: the first one has to run while the late routes are still unregistered.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { constantRepo } from '../constant/constantRepo'
import { connect } from '../session'
import { toast } from '../toast'
import { isOpen, openPath } from './openPath'
import { route, screens } from './route'
import { loadRouterConfigs, router } from './router'

const screen = async () => ({ template: '' })
const session = { accessToken: '', userId: '', mineCode: '', mineName: '', userModules: [], logout: vi.fn() }
const visitLog = { saveRouterLog: vi.fn(), SET_ENTER_PAGE_TIME: vi.fn() }
const at = () => router.currentRoute.value.path

const early = [
  route('/login', 'Login', '登录页面', screen, { anon: true }),
  route('/platform/main', 'platform-main', '首页', screen),
]
const late = [route('/mine', 'mine', '煤矿', screen), route('/quiet', 'quiet', '说明', screen, { log: false })]
loadRouterConfigs(early)
// A second route named `root` replaces the first one with its children, so the early routes have
// to come along or they would be gone.
constantRepo.registerRest = async () => loadRouterConfigs([...early, ...late])

beforeEach(async () => {
  connect({ session, visitLog })
  // The guard calls `catch` on the result, so it has to be a promise.
  visitLog.saveRouterLog.mockResolvedValue(undefined)
  session.accessToken = ''
  // The token is emptied first, or the guard would send this on to the main screen. The mocks are
  // cleared afterwards, because this navigation may itself take an entry time.
  await router.push('/login')
  vi.clearAllMocks()
})

it('waits for the other modules only on the way past the login', async () => {
  expect(isOpen('/mine')).toBe(false)
  session.accessToken = 'token'
  await router.push('/mine')
  expect(router.currentRoute.value.name).toBe('mine')
})

it('opens nothing but anonymous screens without a session', async () => {
  const fail = vi.spyOn(toast, 'fail').mockReturnValue()
  await router.push('/mine')
  expect(at()).toBe('/login')
  expect(fail).toHaveBeenCalledWith('认证失效，重新登录')
  expect(visitLog.saveRouterLog).not.toHaveBeenCalled()
})

it('takes a signed-in user past the login, and reports the visits that count once', async () => {
  session.accessToken = 'token'
  await router.push('/mine')
  await router.push('/login')
  expect(at()).toBe('/platform/main')
  await router.push('/quiet')
  await router.push('/mine')
  // Four pushes give three reports: the redirected one counts once, as leaving /mine, and /quiet
  // has `log: false`.
  expect(visitLog.saveRouterLog.mock.calls.map(([{ from }]) => from.meta.page)).toEqual(['登录页面', '煤矿', '首页'])
})

it('reports a visit once, however often the next screen is asked for while it loads', async () => {
  let show = (_view: object) => {}
  const load = vi.fn(
    () =>
      new Promise<object>((resolve) => {
        show = resolve
      }),
  )
  router.addRoute(route('/slow', 'slow', '煤矿', load))
  session.accessToken = 'token'
  router.push('/slow')
  await vi.waitFor(() => expect(load).toHaveBeenCalledTimes(1))
  // The first load is still pending, so the router calls the loader again and `show` then settles
  // the second promise. The first push never ends, which is why nothing awaits it.
  const second = router.push('/slow')
  await vi.waitFor(() => expect(load).toHaveBeenCalledTimes(2))
  show({ template: '' })
  await second
  expect(visitLog.saveRouterLog).toHaveBeenCalledTimes(1)
})

it('takes the time when a screen is entered, not when it is asked for again', async () => {
  session.accessToken = 'token'
  await router.push('/mine')
  // A push to the present address reaches `afterEach` as a duplicate, with a failure, so no time
  // is taken.
  await router.push('/mine')
  expect(visitLog.SET_ENTER_PAGE_TIME).toHaveBeenCalledExactlyOnceWith(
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

it('opens a path that a service names, unless this deployment lacks it', async () => {
  const hint = vi.spyOn(toast, 'hint').mockReturnValue()
  session.accessToken = 'token'
  openPath('/mine')
  await vi.waitFor(() => expect(at()).toBe('/mine'))
  expect(hint).not.toHaveBeenCalled()
  openPath('/unknown')
  expect(hint).toHaveBeenCalledWith('暂未接入')
  expect(at()).toBe('/mine')
})

it('says so when the network loses the screen that was asked for', async () => {
  const fail = vi.spyOn(toast, 'fail').mockReturnValue()
  vi.spyOn(console, 'error').mockReturnValue()
  const load = vi.fn<() => Promise<Record<'Mine', object>>>().mockRejectedValueOnce(new TypeError('Failed to fetch'))
  router.addRoute(route('/lost', 'lost', '煤矿', screens(load)('Mine')))
  session.accessToken = 'token'
  await expect(router.push('/lost')).rejects.toThrow('页面加载失败')
  expect(fail).toHaveBeenCalledTimes(1)
  expect(visitLog.saveRouterLog).not.toHaveBeenCalled()
  load.mockResolvedValue({ Mine: { template: '' } })
  // The router keeps no screen from a failed load, so this push calls the loader again.
  await router.push('/lost')
  expect(at()).toBe('/lost')
})

it('shows that a screen is on its way over a slow network, for as long as it is waited for', async () => {
  vi.useFakeTimers()
  let arrive = (_screens: Record<'Mine', object>) => {}
  const load = () => new Promise<Record<'Mine', object>>((resolve) => (arrive = resolve))
  // Replaces the earlier route of the same name, whose screen has already arrived and would open
  // without a wait.
  router.addRoute(route('/slow', 'slow', '煤矿', screens(load)('Mine')))
  session.accessToken = 'token'
  const opening = router.push('/slow')
  // The sign is due after 333 ms: 300 is too early, 400 in all is past it. Advancing
  // asynchronously also lets the guards' promises run, so that the load begins.
  await vi.advanceTimersByTimeAsync(300)
  expect(toast.blocksTaps()).toBe(false)
  await vi.advanceTimersByTimeAsync(100)
  expect(toast.blocksTaps()).toBe(true)
  arrive({ Mine: { template: '' } })
  await opening
  expect(toast.blocksTaps()).toBe(false)
  vi.useRealTimers()
})
