/*
 * Tests the usage log and the call accounts of the feedback store against test services. Visits
 * are read back from services.world.visits as the encoded text that was sent, and the call
 * component is replaced by a stub on window.cordova. Each test starts signed in and with an empty
 * log.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { useAuthorization } from '@/modules/UNION_APP/store'
import { secureStorage } from '@/platform/secureStorage'
import { answer, phoneOf, signInForTest, startForTest } from '@/testing'
import type { Services } from '../../../backend/services'
import { ANDROID_ACTIVITY_CONST } from './module'
import { useFeedback } from './store'

let services: Services
/**
 * Asks for the store at each use, since the app is not started until beforeAll.
 */
const feedback = () => useFeedback()
const shell = window as { cordova?: unknown }

beforeAll(async () => {
  services = await startForTest()
})
beforeEach(async () => {
  // Repeated for each test, because some of them empty the user or log out.
  await signInForTest()
  // Empties the array in place, so that the services go on writing to the same one.
  services.world.visits.length = 0
})
afterEach(() => {
  shell.cordova = undefined
})

/**
 * The leading space of the page name is deliberate data: it has to come through the encoding
 * unchanged.
 */
const leave = { meta: { page: ' 煤矿档案', moduleKey: 'MINE_DOC_JAVA' } } as Parameters<
  ReturnType<typeof useFeedback>['saveRouterLog']
>[0]['from']

it('reports a visit with its fields in order, encoded', async () => {
  feedback().SET_ENTER_PAGE_TIME('2026-12-22 08:00:00')
  await feedback().saveRouterLog({ from: leave })
  // Kept as pairs, because the order of the names is checked too, which an object comparison would
  // ignore.
  const fields = [...new URLSearchParams(services.world.visits[0])]
  expect(fields.map(([name]) => name).join()).toBe(
    'enterTime,username,orgCode,pageName,subSystem,packageName,leaveTime,mark',
  )
  expect(Object.fromEntries(fields)).toMatchObject({
    enterTime: '2026-12-22 08:00:00',
    username: phoneOf('陈永福'),
    orgCode: '53910101',
    pageName: ' 煤矿档案',
    mark: 'mobile-app',
  })
})

it('reports nothing of a user without an organisation, or without an enter time', async () => {
  feedback().SET_ENTER_PAGE_TIME('')
  await feedback().saveRouterLog({ from: leave })
  // The reverse case: the time is there now, but the user is gone.
  feedback().SET_ENTER_PAGE_TIME('2026-12-22 08:00:00')
  useAuthorization().SET_USER_INFO({})
  await feedback().saveRouterLog({ from: leave })
  expect(services.world.visits).toEqual([])
})

it('reports an activity once both its ends are known, and then forgets them', async () => {
  const clsName = ANDROID_ACTIVITY_CONST.CALL_OUT
  await feedback().saveAndroidActivityLog({ clsName, enterTime: 1 })
  // A leave time of another activity must not complete the one begun above.
  await feedback().saveAndroidActivityLog({ clsName: 'other', leaveTime: 2 })
  expect(services.world.visits).toEqual([])
  await feedback().saveAndroidActivityLog({ clsName, leaveTime: 2 })
  // After 1 and 2 were reported as a pair, this 3 opens a new visit. Had the old leave time 2 been
  // kept, a second record would go out here.
  await feedback().saveAndroidActivityLog({ clsName, enterTime: 3 })
  expect(services.world.visits).toHaveLength(1)
  expect(services.world.visits[0]).toMatch(/^enterTime=.*&leaveTime=.*&username=.*&mark=mobile-app$/)
})

it('adds the call accounts to copies of the contacts, the last one of a phone number', async () => {
  const users = [{ realname: '李秀英', phone: '1' }, { realname: '王大勇' }]
  // Phone '1' comes twice, and 'new' wins over 'old'. The entry without a phone must not land on
  // the contact without one. Status and isSelect are missing, so both are expected as 0.
  answer(services, '/ecUserMapToApp', {
    code: 0,
    data: [{ Phone: '1', ECAccount: 'old' }, { Phone: '1', ECAccount: 'new', ECBindno: '8' }, { ECAccount: 'nobody' }],
  })
  const enriched = await feedback().fetchUsersEcInfo({ addressBookUsers: users })
  expect(enriched).toEqual([
    { realname: '李秀英', phone: '1', UCAccount: 'new', UCBindno: '8', ECstatus: 0, isSelect: 0 },
    { realname: '王大勇' },
  ])
  // The list passed in stays as it was; the account is on the copy alone.
  expect(users[0]).not.toHaveProperty('UCAccount')
})

it('sets the call component up for this user alone', async () => {
  // The seventh argument is the callback that reports success, called here at once.
  const init = vi.fn((...args: unknown[]) => (args[6] as () => void)())
  const ask = vi.fn((_names, granted) => granted({ hasPermission: true }))
  const logout = vi.fn()
  shell.cordova = {
    plugins: { WeLink: { isReady: () => true, init, logout }, permissions: { requestPermissions: ask } },
  }
  // Refused with no contacts and before the user's own account is fetched; the call further down
  // has both.
  await expect(feedback().initWeLink([])).rejects.toThrow('未加载WeLink插件，取消初始化通讯组件')

  const account = await feedback().fetchMyEcInfo()
  expect(JSON.parse((await secureStorage.get('myEcInfo')) ?? '')).toEqual(account)
  // The password belongs in secure storage alone, so neither of the browser's storages may contain
  // it.
  expect(JSON.stringify({ ...localStorage, ...sessionStorage })).not.toContain(account.ECPassword)
  await feedback().initWeLink([{ phone: '1' }])
  expect(init.mock.calls[0]?.slice(0, 3)).toEqual([account.ECAccount, account.ECPassword, 'notshow'])
  expect(feedback().initFinished).toBe(true)

  await useAuthorization().logout()
  // Logging out may resolve before the stored account is gone, so this waits for it before
  // checking the rest.
  await vi.waitFor(async () => expect(await secureStorage.get('myEcInfo')).toBeUndefined())
  expect(logout).toHaveBeenCalled()
  expect(feedback()).toMatchObject({ initFinished: false, myEcInfo: {} })
})
