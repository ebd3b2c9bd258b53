/*
 * Takes the session store through its whole life: login step by step, refusals, lost answers, late
 * answers, expiry, logout, reset codes and lock kinds. The tests share one started mine edition
 * and its stores, so each begins with a logout, and only what a logout leaves can pass from one to
 * the next. Most of them replace a single answer or wrap app.fetch, then compare the requests
 * sent, the store's fields and the stored documents.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { APP_CONFIG, appConfig } from '@/common/config/appConfig'
import { moduleHandle } from '@/common/config/module'
import { router } from '@/common/router/router'
import { viewCacheRun } from '@/common/router/viewCache'
import { dbLocal } from '@/common/storage/moduleDb'
import { field, local, moduleStore } from '@/common/store/moduleStore'
import { toast } from '@/common/toast'
import { answer, phoneOf, signInForTest, startForTest } from '@/testing'
import { authApi, mineCoalApi } from '../api'
import { account } from '../module'
import { type LoginFunc, useAppConfig, useAuthorization, useMineCoal, useOrg } from '../store'

const services = await startForTest('mine')
beforeEach(() => useAuthorization().logout())
// Runs even after a failed test, so one test's fake clock can't hold up the timers of the next.
afterEach(() => vi.useRealTimers())

/** Every stored document by its module's key. */
const documents = (storage: Storage) =>
  Object.fromEntries(
    Object.entries({ ...storage }).map(([key, text]) => [/\]-\[(.*)\]/.exec(key)?.[1] ?? key, JSON.parse(text)]),
  )

/** What a login asks for, in this order. */
const STEPS = [
  '/auth/oauth/token',
  '/admin/user/info',
  '/admin/duty/getById/u6',
  '/demo/app/info/myModule',
  '/admin/org/simpleTree',
  '/bs-pitmon/taskTarget/hasResponsibleAuth',
]
/**
 * Drops the host and the service prefix, so '/services/x/admin/user/info' becomes
 * '/admin/user/info' and can be compared with STEPS.
 */
const pathOf = ({ url }: Request) => new URL(url).pathname.replace(/^\/services\/\w+/, '')

it('loads what the modules need step by step, in the name of the user and his mine', async () => {
  const fetch = vi.spyOn(services.app, 'fetch')
  await signInForTest('陈永福')

  const requests = fetch.mock.calls.map(([request]) => request)
  expect(requests.map(pathOf)).toEqual(STEPS)
  const authorization = useAuthorization()
  // The first pop() takes the last request, hasResponsibleAuth, and the second the one before it,
  // simpleTree. The mine code can be in that header only because the user's info, which names his
  // mine, was loaded earlier.
  expect(requests.pop()?.headers.get('authorization')).toBe(`Bearer ${authorization.accessToken}`)
  expect(requests.pop()?.headers.get('mineCode')).toBe('53910101')
  expect(authorization).toMatchObject({
    mineName: '宏远煤矿',
    dutyInfo: { dutyName: '矿长' },
    allUserInfoLoadFinished: true,
  })
})

it('asks for everything again at the next login, though its token is still the same', async () => {
  await signInForTest('陈永福')
  const authorization = useAuthorization()
  // Taken before the logout empties them. The service gives the same token again, so a record of
  // done steps that outlived the logout would skip the loading and leave the fields empty.
  const { accessToken, userInfo } = authorization
  await authorization.logout()
  const fetch = vi.spyOn(services.app, 'fetch')
  await signInForTest('陈永福')
  expect(fetch.mock.calls.map(([request]) => pathOf(request))).toEqual(expect.arrayContaining(STEPS))
  expect(authorization).toMatchObject({ accessToken, userInfo, mineName: '宏远煤矿' })
})

it.each([
  ['/oauth/token', { code: 1 }, '密码错误或用户不存在'],
  ['/oauth/token', { code: 1, msg: '账号已停用' }, '账号已停用'],
  ['/oauth/token', { code: 0, access_token: 'a' }, '登录失败'],
  ['/user/info', { code: 1, msg: '系统繁忙' }, '获取用户信息失败'],
  ['/user/info', { code: 0, data: { userDTO: { orgId: '1' } } }, '未配置机构信息'],
  ['/myModule', { code: 1, msg: '账号未开通' }, '账号未开通'],
  ['/simpleTree', { code: 1 }, '获取机构信息失败'],
  ['/hasResponsibleAuth', { code: 1, msg: '系统繁忙' }, '获取工作台权限失败'],
])('refuses the login when %s answers %j, and is ready for the next one', async (path, body, words) => {
  // Covers a refusal with and without a message, a token answer that lacks the refresh token, and
  // a user with an orgId but no orgCode. For the user's info the service's '系统繁忙' gives way to the
  // step's own words, while the modules step shows the service's message.
  const refused = answer(services, path, body)
  await expect(signInForTest()).rejects.toThrow(words)
  refused.mockRestore()

  expect(useAuthorization()).toMatchObject({ accessToken: '', userInfo: {}, mineCode: '', tokenRefreshed: false })
  // Looks into the storage too: a refresh token left there would outlive the refused login.
  expect(JSON.stringify(documents(localStorage))).not.toContain('refreshToken')
  // The login screen asks this at once, while the service addresses are still being loaded again.
  expect((await authApi.needValidateCode(phoneOf('陈永福'))).data).toBe(false)
})

// The duty step is left out because its failure is only shown as a toast and interrupts nothing.
it.each(STEPS.filter((path) => !path.includes('/duty/')))(
  'keeps a session that loses the answer of %s, and goes on from there',
  async (path) => {
    await signInForTest('陈永福')
    const authorization = useAuthorization()
    // Makes the signed-in session look like one from an earlier run, whose modules aren't loaded
    // yet.
    authorization.SET_TOKEN_REFRESHED(false)
    authorization.SET_ALL_USER_INFO_LOAD_FINISHED(false)
    // A 503 counts as a lost answer, not as a refusal, so the session stays and `interruption`
    // tells why it stopped.
    const lost = answer(services, path, {}, 503)
    await expect(authorization.loginUnionByRefreshToken()).rejects.toThrow()
    expect(authorization).toMatchObject({ interruption: '服务不可用', allUserInfoLoadFinished: false })

    lost.mockRestore()
    const fetch = vi.spyOn(services.app, 'fetch')
    await authorization.loginUnionByRefreshToken()
    // The second try starts with the lost step. If simpleTree was lost, at index 4, only
    // simpleTree and hasResponsibleAuth are asked for; if the token was lost, all six are.
    expect(fetch.mock.calls.map(([request]) => pathOf(request))).toEqual(STEPS.slice(STEPS.indexOf(path)))
    expect(authorization).toMatchObject({ interruption: '', allUserInfoLoadFinished: true })
  },
)

// Unlike a renewal, a first sign-in has no earlier session to keep, so the same 503 clears
// everything and leaves no interruption to resume from.
it('ends a first sign-in that loses an answer', async () => {
  answer(services, '/myModule', {}, 503)
  await expect(signInForTest()).rejects.toThrow('服务不可用')
  expect(useAuthorization()).toMatchObject({ accessToken: '', userInfo: {}, interruption: '' })
})

it('lets nothing cover why a login was refused while the configuration server is down', async () => {
  // Lets the configuration settle after the logout in beforeEach, before its server starts to
  // answer 503.
  await appConfig.available()
  answer(services, '/loadConfig/', {}, 503)
  const fail = vi.spyOn(toast, 'fail')
  const stranger = { mobile: '13900000000', password: '', validateCode: '', randomStr: '1' }
  await expect(useAuthorization().loginUnionByPwd(stranger)).rejects.toThrow('密码错误或用户不存在')
  await expect(authApi.needValidateCode(stranger.mobile)).rejects.toThrow('服务不可用')
  // Both errors reach the caller by rejection. A toast about the configuration would cover the
  // reason that the login screen shows.
  expect(fail).not.toHaveBeenCalled()
})

it.each([
  [{ code: 1, msg: '职位已撤销' }, '职位已撤销'],
  [null, '请求失败'],
])('lets a user in whose duty is refused with %j', async (body, words) => {
  const fail = vi.spyOn(toast, 'fail')
  answer(services, '/duty/', body)
  await signInForTest()
  // toast.fail gets the error itself, not a text. As loadDutyInfo uses it as the rejection
  // handler, the step still ends well and the later ones run.
  expect(fail).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ message: words }))
  expect(useAuthorization().allUserInfoLoadFinished).toBe(true)
})

// A successful answer may carry null for a user without modules or organisations, and the stores
// must still hold a list that can be looped over.
it.each(['/myModule', '/simpleTree'])('reads nothing from %s as an empty list', async (path) => {
  answer(services, path, { code: 0, data: null })
  await signInForTest()
  expect(path === '/myModule' ? useAuthorization().userModules : useOrg().orgTree).toEqual([])
})

// The answer may be the text 'false', which is truthy in JavaScript, so a plain truth test would
// grant the right.
it.each([
  [true, true],
  ['false', false],
])('reads %j as the right to handle alarms: %s', async (data, power) => {
  answer(services, '/hasResponsibleAuth', { code: 0, data })
  await signInForTest()
  expect(useMineCoal().mineWorkPower).toBe(power)
})

// The second name is the same user again, who gets the same token. Comparing tokens can't tell his
// two logins apart, so the late step must also notice that the record of done steps was replaced.
it.each(['吴国强', '陈永福'])('leaves %s signed in when a step of the login before ends late', async (next) => {
  const usual = services.app.fetch
  let answerLate = () => {}
  const late = new Promise<void>((resolve) => {
    answerLate = resolve
  })
  // Holds back the modules answer until answerLate() is called, while other requests pass.
  const fetch = vi.spyOn(services.app, 'fetch').mockImplementation(async (request, ...rest) => {
    if (request.url.includes('/myModule')) await late
    return usual(request, ...rest)
  })
  const former = signInForTest('陈永福')
  // The logout must come while the modules request is open; earlier, the former login would be
  // stopped at another step.
  await vi.waitFor(() => expect(fetch.mock.calls.some(([{ url }]) => url.includes('/myModule'))).toBe(true))
  await useAuthorization().logout(true)
  // Lets the next login through at once. The request already held still waits for answerLate().
  fetch.mockImplementation(usual)
  await signInForTest(next)

  answerLate()
  // The former login must end by itself, without writing its modules into the new session or
  // logging that one out.
  await expect(former).rejects.toThrow('登录已退出')
  expect(useAuthorization()).toMatchObject({ accessToken: expect.stringMatching(/./), allUserInfoLoadFinished: true })
})

it('leaves the next user of the phone nothing but the account name and what belongs to the phone', async () => {
  // Stands for a module that the account code doesn't know, with one field in local storage and
  // one only in memory. A logout must empty both.
  const OTHER = moduleHandle('其他模块', 'OTHER')
  const useOther = moduleStore('Other', {
    search: field('SET_SEARCH', '', local(OTHER, 'search')),
    list: field('SET_LIST', [] as string[]),
  })
  const authorization = useAuthorization()

  await signInForTest('陈永福')
  useOther().SET_SEARCH('瓦斯超限')
  useOther().SET_LIST(['宏远煤矿'])
  authorization.SET_PASSWORD_LOGIN(false)
  authorization.addLoginFunc('GESTURE')
  dbLocal(account).dbSet('gesture', '01258')
  dbLocal(APP_CONFIG).dbSet('registrationID', 'phone-1')
  // Kept to compare with later: a changed value shows that the logout began a new run of cached
  // views, so no screen of the former user comes back.
  const cachedViews = viewCacheRun.value
  await authorization.logout()
  // The configuration is loaded again after a logout, and the comparison below expects it in the
  // storage.
  await appConfig.available()
  // Written after the logout, to show that the other module's storage was emptied but still works.
  dbLocal(OTHER).dbSet('seen', true)

  // Compares whole documents, so anything else that a logout leaves behind fails here. Of
  // accountInfo only the username may stay, while the gesture and the registration id belong to
  // the phone.
  expect(documents(localStorage)).toEqual({
    UNION_APP: { accountInfo: { username: phoneOf('陈永福') }, gesture: '01258' },
    APP_CONFIG: { registrationID: 'phone-1', appConfig: expect.anything() },
    OTHER: { seen: true },
  })
  expect(documents(sessionStorage)).toEqual({ APP_CONFIG: { appConfigLoaded: true } })
  expect(useOther()).toMatchObject({ search: '', list: [] })
  expect(authorization).toMatchObject({ passwordLogin: false, loginFunc: ['PHONE_NUM'], userModules: [] })
  expect(viewCacheRun.value).not.toBe(cachedViews)

  // This choice outlives a logout, so it's set back before it can reach the next sign-in and the
  // later tests.
  authorization.SET_PASSWORD_LOGIN(true)
  await signInForTest('吴国强')
  expect(JSON.stringify(documents(localStorage))).not.toMatch(/陈永福|53910101|宏远煤矿|瓦斯/)
})

it('ends an expired session once, however many requests are refused', async () => {
  await signInForTest()
  // Leaves the login screen first, so that the way back to '/' is a real change of route.
  await router.push('/UserAgreement')
  // The service forgets its tokens while the app keeps its own, as when a session expires.
  services.world.tokens.clear()
  const fail = vi.spyOn(toast, 'fail')
  const replace = vi.spyOn(router, 'replace')
  // All three requests go out together and are refused, yet the session may end and lead to '/'
  // only once. allSettled waits for each of them despite the rejections.
  await Promise.allSettled([authApi.loadMyModules(), authApi.loadUnionUserInfo(), mineCoalApi.hasResponsibleAuth()])

  expect(replace).toHaveBeenCalledExactlyOnceWith('/')
  expect(router.currentRoute.value.name).toBe('Login')
  expect(fail.mock.lastCall).toEqual([expect.objectContaining({ message: '请求未授权' })])
})

it('asks for the service addresses again at the next login when a logout could not', async () => {
  await signInForTest()
  // This value grows by one with each logout, so it serves as a counter: the 401 that the
  // configuration request gets must not set off a second logout.
  const logouts = viewCacheRun.value
  const refused = answer(services, '/loadConfig/', {}, 401)
  await useAuthorization().logout()
  await expect(useAppConfig().loadPlatformConfig(true)).rejects.toThrow('请求未授权')
  expect(viewCacheRun.value).toBe(logouts + 1)
  refused.mockRestore()

  // Works only if the failed loading wasn't taken as final, since the login needs the service
  // addresses.
  await signInForTest()
  expect(useAuthorization().accessToken).not.toBe('')
})

// The login looks for the registration id up to ten times, a second apart. The phone gets its id
// here only after the sign-in, so the check a second later is the first that can find it.
it('tells the push service whose phone this is as soon as the phone is named, unless he has left', async () => {
  vi.useFakeTimers()
  const fetch = vi.spyOn(services.app, 'fetch')
  const bindings = () => fetch.mock.calls.filter(([{ url }]) => url.endsWith('/bindMsgPushEquipment/phone-1')).length
  const nameAfterLogin = async (leave: boolean) => {
    dbLocal(APP_CONFIG).dbSet('registrationID', '')
    await signInForTest()
    if (leave) await useAuthorization().logout()
    dbLocal(APP_CONFIG).dbSet('registrationID', 'phone-1')
    // Ten seconds cover all the checks. After a logout the token has changed and the loop stops;
    // otherwise it binds once and returns.
    await vi.advanceTimersByTimeAsync(10_000)
  }
  await nameAfterLogin(true)
  expect(bindings()).toBe(0)
  await nameAfterLogin(false)
  // The spy counts over both runs, so 1 also shows that the first login's loop didn't wake up
  // again.
  expect(bindings()).toBe(1)
})

// Known messages become codes only when the request itself succeeded: '手机号不存在' gives '02' with
// code 0, but is thrown as an error with code 1. The message '成功' without data true must not be
// shown as the reason for a failure.
it.each([
  [{ code: 0, data: true }, '00'],
  [{ code: 0, data: false, msg: '验证码未失效，请勿重复获取' }, '01'],
  [{ code: 0, data: false, msg: '手机号不存在' }, '02'],
  [{ code: 0, data: false, msg: '获取次数过多' }, '03'],
  [{ code: 0, data: false, msg: '短信服务繁忙' }, '短信服务繁忙'],
  [{ code: 0, data: false }, '验证码发送失败'],
  [{ code: 0, data: null, msg: '成功' }, '验证码发送失败'],
  [{ code: 1, msg: '手机号不存在' }, '手机号不存在'],
])('reads %j to a request for a reset code as %s', async (body, outcome) => {
  answer(services, '/smsCode', body)
  const asked = useAuthorization().sendMsgCodeForResetPwd('13800000001')
  // Turns a rejection into its message, so that returned codes and thrown words fit in one column.
  expect(await asked.catch((error) => error.message)).toBe(outcome)
})

it('counts down a minute to the next reset code, through a logout as well', async () => {
  vi.useFakeTimers()
  const authorization = useAuthorization()
  await authorization.sendMsgCodeForResetPwd(phoneOf('陈永福'))
  await authorization.logout()
  // Of 60 seconds 59 have passed, which leaves 1. The 5 seconds that follow go beyond the end, and
  // the count must stop at 0, not run on to -4.
  await vi.advanceTimersByTimeAsync(59_000)
  expect(authorization.resetPwdCountdown).toBe(1)
  await vi.advanceTimersByTimeAsync(5000)
  expect(authorization.resetPwdCountdown).toBe(0)
})

// A new kind goes to the front, a listed one is neither doubled nor moved, and the last one left
// can't be removed.
it.each<[LoginFunc[], 'addLoginFunc' | 'removeLoginFunc', LoginFunc, LoginFunc[]]>([
  [['PHONE_NUM'], 'addLoginFunc', 'FACE', ['FACE', 'PHONE_NUM']],
  [['FACE', 'PHONE_NUM'], 'addLoginFunc', 'PHONE_NUM', ['FACE', 'PHONE_NUM']],
  [['GESTURE', 'FINGERPRINT', 'PHONE_NUM'], 'removeLoginFunc', 'GESTURE', ['FINGERPRINT', 'PHONE_NUM']],
  [['PHONE_NUM'], 'removeLoginFunc', 'PHONE_NUM', ['PHONE_NUM']],
])('login kinds %j, %s %s: %j', (before, change, kind, after) => {
  const authorization = useAuthorization()
  authorization.SET_LOGIN_FUNC(before)
  authorization[change](kind)
  expect(authorization.loginFunc).toEqual(after)
})
