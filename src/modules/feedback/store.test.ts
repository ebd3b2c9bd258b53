/*
 * Exercises the feedback store against the test services: the usage log, the call accounts and the
 * life of the call component. Every test starts signed in with an empty list of visits. The
 * Cordova shell is played by a `cordova` object on `window`, which a test sets when it needs
 * plugins and which is taken away afterwards.
 */
import { createPinia, setActivePinia } from 'pinia'
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { useAuthorization } from '@/modules/account/store'
import { secureStorage } from '@/platform/secureStorage'
import { answer, phoneOf, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../backend/services'
import { ANDROID_ACTIVITY_CONST } from './module'
import { useFeedback } from './store'

let services: Services
/**
 * Looked up at each use, because one test replaces the active pinia and must then get the store of
 * the new one.
 */
const feedback = () => useFeedback()
const shell = window as { cordova?: unknown }

beforeAll(async () => {
  services = await startForTest()
})
beforeEach(async () => {
  await signInForTest()
  // `visits` holds the bodies of the logged visits. Emptied here, so index 0 is the first one of
  // the test at hand.
  services.world.visits.length = 0
})
afterEach(() => {
  shell.cordova = undefined
})

/**
 * The page name contains a space, `&`, `=` and `%`, which would garble a form body if they were
 * sent as they are.
 */
const leave = { meta: { page: '通风 & 瓦斯=100%', moduleKey: 'MINE_DOC_JAVA' } } as Parameters<
  ReturnType<typeof useFeedback>['saveRouterLog']
>[0]['from']

it('reports a visit with its fields in order, encoded', async () => {
  feedback().SET_ENTER_PAGE_TIME('2026-12-22 08:00:00')
  await feedback().saveRouterLog({ from: leave })
  // Parsed back from the raw body: an unencoded `&` would cut the page name short and add a field.
  const fields = [...new URLSearchParams(services.world.visits[0])]
  expect(fields.map(([name]) => name).join()).toBe(
    'enterTime,username,orgCode,pageName,subSystem,packageName,leaveTime,mark',
  )
  expect(Object.fromEntries(fields)).toMatchObject({
    enterTime: '2026-12-22 08:00:00',
    username: phoneOf('陈永福'),
    orgCode: '53910101',
    pageName: '通风 & 瓦斯=100%',
    mark: 'mobile-app',
  })
})

// The first call lacks the enter time. The second has one, but empty user information leaves the
// organisation unknown.
it('reports nothing of a user without an organisation, or without an enter time', async () => {
  feedback().SET_ENTER_PAGE_TIME('')
  await feedback().saveRouterLog({ from: leave })
  feedback().SET_ENTER_PAGE_TIME('2026-12-22 08:00:00')
  useAuthorization().SET_USER_INFO({})
  await feedback().saveRouterLog({ from: leave })
  expect(services.world.visits).toEqual([])
})

it('reports an activity once both its ends are known, and then forgets them', async () => {
  const clsName = ANDROID_ACTIVITY_CONST.CALL_OUT
  // Only the enter time is known after this, so nothing is sent. The next report names a class
  // that isn't logged and is dropped.
  await feedback().saveAndroidActivityLog({ clsName, enterTime: 1 })
  await feedback().saveAndroidActivityLog({ clsName: 'other', leaveTime: 2 })
  expect(services.world.visits).toEqual([])
  await feedback().saveAndroidActivityLog({ clsName, leaveTime: 2 })
  // Opens a new record. Had the earlier leave time been kept, this would send a second visit at
  // once.
  await feedback().saveAndroidActivityLog({ clsName, enterTime: 3 })
  expect(services.world.visits).toHaveLength(1)
  expect(services.world.visits[0]).toMatch(/^enterTime=.*&leaveTime=.*&username=.*&mark=mobile-app$/)
})

it('adds the call accounts to copies of the contacts, the last one of a phone number', async () => {
  const users = [{ realname: '李秀英', phone: '1' }, { realname: '王大勇' }]
  // Of the two entries for phone 1 the later wins, hence the account `new`. The entry without a
  // phone goes to nobody, not even to the contact who has no phone either.
  answer(services, '/ecUserMapToApp', {
    code: 0,
    data: [{ Phone: '1', ECAccount: 'old' }, { Phone: '1', ECAccount: 'new', ECBindno: '8' }, { ECAccount: 'nobody' }],
  })
  const enriched = await feedback().fetchUsersEcInfo({ addressBookUsers: users })
  expect(enriched).toEqual([
    { realname: '李秀英', phone: '1', UCAccount: 'new', UCBindno: '8', ECstatus: 0, isSelect: 0 },
    { realname: '王大勇' },
  ])
  // The caller's contacts stay as they were; the accounts are on the copies.
  expect(users[0]).not.toHaveProperty('UCAccount')
})

// In the first row only the first entry counts: it has no password, and the complete second one is
// not used instead. A refusal is told with the store's own text, a failed request with that of the
// server error.
it.each([
  ['当前账号未注册EC号信息', { code: 0, data: [{ ECAccount: 'a' }, { ECAccount: 'b', ECPassword: 'b' }] }, 200],
  ['获取EC号信息失败', { code: 1, msg: '繁忙' }, 200],
  ['服务器内部错误', {}, 500],
])('has no call account of its own: %s', async (reason, body, status) => {
  answer(services, '/ecUserMapToApp', body, status)
  await expect(feedback().fetchMyEcInfo()).rejects.toThrow(reason)
  expect(feedback().myEcInfo).toEqual({})
})

/** The plugins of the call component; `init` is ready when its last but one argument is called. */
function plugInCalls(init: (...args: unknown[]) => void, hasPermission = true) {
  const WeLink = {
    isReady: () => true,
    init: vi.fn(init),
    logout: vi.fn(() => {
      throw new Error('组件无响应')
    }),
  }
  const permissions = { requestPermissions: (_names: string[], done: (a: object) => void) => done({ hasPermission }) }
  shell.cordova = { plugins: { WeLink, permissions } }
  return WeLink
}
/**
 * Index 6 is the callback for success; it follows the six plain values that the next test checks.
 */
const ready = (args: unknown[]) => (args[6] as () => void)()

it('sets the call component up for this user alone', async () => {
  const { init, logout } = plugInCalls((...args) => ready(args))
  // Rejected for the empty list of contacts alone, since the component is ready here.
  await expect(feedback().initWeLink([])).rejects.toThrow('未加载WeLink插件，取消初始化通讯组件')

  const account = await feedback().fetchMyEcInfo()
  expect(JSON.parse((await secureStorage.get('myEcInfo')) ?? '')).toEqual(account)
  // The password may lie in the secure storage but in neither of the browser's own.
  expect(JSON.stringify({ ...localStorage, ...sessionStorage })).not.toContain(account.ECPassword)
  await feedback().initWeLink([{ phone: '1' }])
  expect(init.mock.calls[0]?.slice(0, 6)).toEqual([account.ECAccount, account.ECPassword, 'notshow', '', '', ''])
  expect(feedback().initFinished).toBe(true)
  // The login is logged without `initWeLink` waiting for it, so the visit may come later.
  await vi.waitFor(() => expect(new URLSearchParams(services.world.visits[0]).get('pageName')).toBe('登录'))

  await feedback().clear()
  // The component has thrown by now, and still the stored account and the flag must be gone.
  expect(logout).toHaveBeenCalled()
  expect(await secureStorage.get('myEcInfo')).toBeUndefined()
  expect(feedback()).toMatchObject({ initFinished: false, myEcInfo: {} })
})

it('does not set calls up without permission, nor for a user who has left meanwhile', async () => {
  const refused = plugInCalls((...args) => ready(args), false)
  await expect(feedback().initWeLink([{ phone: '1' }])).rejects.toThrow('初始化通讯组件失败')
  expect(refused.init).not.toHaveBeenCalled()

  // The user logs out while the component is starting. `mockClear` forgets the sign-outs made by
  // that logout, so the single call counted at the end is the one made after `init` has come
  // through.
  const left = plugInCalls(async (...args) => {
    await useAuthorization().logout()
    left.logout.mockClear()
    ready(args)
  })
  await expect(feedback().initWeLink([{ phone: '1' }])).rejects.toThrow('初始化通讯组件失败')
  expect(feedback().initFinished).toBe(false)
  expect(left.logout).toHaveBeenCalledTimes(1)
})

it('finds the call account again after a restart, once the shell is ready', async () => {
  setActivePinia(createPinia())
  // This first use creates the store, which then listens for the shell. It has to happen before
  // `deviceready` is dispatched, and the plugin has to be in place by then too.
  expect(feedback().myEcInfo).toEqual({})
  const saved = { ECAccount: 'ec-1', ECPassword: 'pw-1' }
  const get = (_key: string, found: (value: string) => void) => found(JSON.stringify(saved))
  shell.cordova = { plugins: { SecureStorage: { get } } }
  document.dispatchEvent(new Event('deviceready'))
  await vi.waitFor(() => expect(feedback().myEcInfo).toEqual(saved))
})

// The enter time outlives a logout, unlike the call account.
it('still knows when the login screen was entered after a refused login', async () => {
  feedback().SET_ENTER_PAGE_TIME('2026-12-22 08:00:00')
  await useAuthorization().logout()
  expect(feedback().enterPageTime).toBe('2026-12-22 08:00:00')
})
