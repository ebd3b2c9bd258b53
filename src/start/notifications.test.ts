/*
 * Follows an opened notification through the real router and account store until its screen is
 * reached. The alarm screen is registered only by a delayed step, and the session can be missing,
 * belong to somebody else or end midway. Fake timers carry each case to its end, and the list of
 * visited paths shows what happened and in which order.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { constantRepo } from '@/common/constant/constantRepo'
import * as dialog from '@/common/dialog'
import { route } from '@/common/router/route'
import { loadRouterConfigs, router } from '@/common/router/router'
import { connect } from '@/common/session'
import { useAuthorization } from '@/modules/account/store'
import { onOpenNotification } from './notifications'

const screen = async () => ({ template: '' })
const early = [
  route('/login', 'Login', '登录页面', screen, { anon: true }),
  route('/platform/main', 'platform-main', '首页', screen),
]
const late = [...early, route('/alarm', 'alarm', '报警', screen)]

const authorization = useAuthorization()
connect({ session: authorization })
loadRouterConfigs(early)
// The delay leaves a second in which the alarm screen may still be unknown to the router.
constantRepo.registerRest = () =>
  new Promise((resolve) => setTimeout(resolve, 1000)).then(() => loadRouterConfigs(late))

function signIn(username: string) {
  authorization.SET_ACCOUNT_INFO({ username })
  authorization.SET_ACCESS_TOKEN('token')
  authorization.SET_ALL_USER_INFO_LOAD_FINISHED(true)
}

function endSession() {
  authorization.SET_ACCESS_TOKEN('')
  authorization.SET_ALL_USER_INFO_LOAD_FINISHED(false)
  return router.push('/login')
}

const confirmNotification = (url = '/alarm') =>
  onOpenNotification(Object.assign(new Event('jpush.openNotification'), { extras: { urlType: 'H5', url } }))

/** The screens that were reached, in their order. */
const visited: string[] = []
// Navigations that were aborted or repeated carry a failure and don't count as reached.
router.afterEach((to, _from, failure) => {
  if (!failure) visited.push(to.path)
})

beforeEach(async () => {
  vi.spyOn(dialog, 'tellUntilAnswered').mockResolvedValue(true)
  await endSession()
  // Cleared after the session has ended, since the way to the login page is recorded too.
  visited.length = 0
  vi.useFakeTimers()
  return () => vi.useRealTimers()
})

it('waits for the modules, one of which knows its screen', async () => {
  signIn('甲')
  confirmNotification()
  await vi.runAllTimersAsync()
  expect(visited).toEqual(['/platform/main', '/alarm'])
})

it.each([
  ['the last user of this phone', '甲', '甲', ['/platform/main', '/alarm']],
  ['its first user', '', '甲', ['/platform/main', '/alarm']],
  ['somebody else', '甲', '乙', []],
])('waits at the login, and is there for %s', async (_, last, next, screens) => {
  // Sets a name without a token: the phone remembers a user, but nobody is signed in.
  authorization.SET_ACCOUNT_INFO({ username: last })
  confirmNotification()
  await vi.runAllTimersAsync()
  expect(visited).toEqual([])
  signIn(next)
  await vi.runAllTimersAsync()
  expect(visited).toEqual(screens)
})

it('waits for its user again when the session ends on the way', async () => {
  signIn('甲')
  confirmNotification()
  // Waits just until the main page is reached; running all timers here would go on to the alarm
  // screen before the session could end.
  await vi.waitFor(() => expect(visited).toEqual(['/platform/main']))
  await endSession()
  await vi.runAllTimersAsync()
  expect(visited).toEqual(['/platform/main', '/login'])
  signIn('甲')
  await vi.runAllTimersAsync()
  // Skips the first main page and the login, so both screens must be reached anew.
  expect(visited.slice(2)).toEqual(['/platform/main', '/alarm'])
})
