/*
 * Checks what requestThrough adds to a plain HTTP call: headers, loading and failure toasts, the
 * log of slow calls, the end of a refused session and the silence towards a user who has moved on.
 * Calls go through mockRequest to handlers set in each test. All of them share one session object,
 * whose token the tests change while a call is under way, because the code compares the token at
 * sending with the one at the answer.
 */
import { inspect } from 'node:util'
import type MockAdapter from 'axios-mock-adapter'
import { afterEach, beforeEach, expect, it, type MockInstance, vi } from 'vitest'
import { isUnanswered } from '../failure'
import { router } from '../router/router'
import { connect, isLoggedOut } from '../session'
import { toast } from '../toast'
import { mock, mockRequest, RequestUtil } from './mock'
import type { RequestOptions } from './request'
import { bareOf } from './unwrap'

const session = { accessToken: 'token-1', userId: '', mineCode: 'M1', mineName: '', userModules: [], logout: vi.fn() }
let fail: MockInstance<typeof toast.fail>
const get = (options: RequestOptions = {}) => mockRequest({ url: '/x', method: 'get', ...options })

beforeEach(() => {
  mock.reset()
  mock.onGet('/x').reply(...RequestUtil.responseSuccess('data'))
  fail = vi.spyOn(toast, 'fail').mockReturnValue()
  Object.assign(session, { accessToken: 'token-1', mineCode: 'M1' })
  // Logging out empties the token at once, before anything is awaited, which is how later refusals
  // notice that their session is already gone.
  session.logout.mockImplementation(async () => {
    session.accessToken = ''
  })
  connect({ session })
})
afterEach(() => vi.useRealTimers())

it.each([
  ['a signed-in user', {}, { timeout: 20_000, headers: { Authorization: 'Bearer token-1', mineCode: 'M1' } }],
  [
    'an anonymous call, which may bring its own',
    { anon: true, timeout: 5000, headers: { Authorization: 'Basic x' } },
    { timeout: 5000, headers: { Authorization: 'Basic x', mineCode: 'M1' } },
  ],
])('sends the headers of %s', async (_, options, sent) => {
  expect((await get(options)).data).toEqual({ code: 0, msg: '成功', data: 'data' })
  expect(mock.history.get).toMatchObject([sent])
})

it('sends a body as form text when the headers say so', async () => {
  mock.onPost('/x').reply(200)
  // The method is compared in lower case, so POST in capitals is turned into form text as well.
  await mockRequest({ url: '/x', method: 'POST', data: { a: 1, b: 'x' }, headers: { serialize: true } })
  expect(mock.history.post[0]?.data).toBe('a=1&b=x')
})

it.each<[string, (on: ReturnType<MockAdapter['onGet']>) => unknown, string, leavesDoubt: boolean]>([
  ['status 404', (on) => on.reply(404), '请求地址出错', false],
  ['status 418', (on) => on.reply(418), '未知错误', false],
  ['status 503', (on) => on.reply(503), '服务不可用', true],
  ['no answer in time', (on) => on.timeout(), '接口请求超时', true],
  ['a broken-off request', (on) => on.abortRequest(), '接口请求超时', true],
  ['no network', (on) => on.networkError(), 'Network Error', true],
])('says what %s means, but not for a poll', async (_, answer, text, leavesDoubt) => {
  answer(mock.onGet('/x'))
  // The silent call goes first, so that the single toast counted below can only come from the
  // second call.
  await expect(get({ silent: true })).rejects.toThrow(text)
  expect(fail).not.toHaveBeenCalled()
  await expect(get()).rejects.toThrow(text)
  expect(fail).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ message: text }))
  // Doubt remains without a response, or with status 408 or from 500 up: 503 leaves it, 404 and
  // 418 do not. The check also follows the cause of an error that was given other words.
  expect(isUnanswered(await bareOf(get(), '保存失败').catch((error) => error))).toBe(leavesDoubt)
  expect(session.logout).not.toHaveBeenCalled()
})

it('leaves no token and no password in what the console may be told of a failure', async () => {
  mock.onPost('/x').reply(400, { msg: '密码错误' })
  const post = mockRequest({ url: '/x', method: 'post', data: { password: 'p-1' } })
  const error = await post.catch((reason) => reason)
  expect(error).toMatchObject({ message: '请求错误', response: { status: 400, data: { msg: '密码错误' } } })
  // Unlimited depth and hidden properties make the search cover whatever hangs on the error,
  // including its response, from which the request and its configuration have to be removed too.
  expect(inspect(error, { depth: null, showHidden: true })).not.toMatch(/token-1|p-1/)
})

it('blocks taps until there is an answer or a failure, unless told not to', async () => {
  const close = vi.fn()
  const loading = vi.spyOn(toast, 'loading').mockReturnValue(close)
  await get()
  // No handler knows this address, so the adapter answers 404, and the toast has to close after a
  // failure as well.
  await expect(get({ url: '/unknown', loadingMsg: '登录中...' })).rejects.toThrow()
  await get({ doLoading: false })
  expect(loading.mock.calls.map(([text]) => text)).toEqual(['加载中...', '登录中...'])
  expect(close).toHaveBeenCalledTimes(2)
})

it('neither holds up nor tells its failure to whoever has left the screen that sent it', async () => {
  router.addRoute({ path: '/next', component: {}, meta: { anon: true } })
  await router.replace('/')
  let lose = (_answer: [number]) => {}
  // The answer stays pending until the test calls lose, so the change of screen surely happens
  // while the request is running.
  mock.onPost('/lost').reply(() => new Promise((resolve) => (lose = resolve)))
  const lost = get({ url: '/lost', method: 'post' })
  await vi.waitFor(() => expect(toast.blocksTaps()).toBe(true))
  await router.replace('/next')
  expect(toast.blocksTaps()).toBe(false)
  lose([503])
  await expect(lost).rejects.toThrow()
  expect(fail).not.toHaveBeenCalled()
})

it('takes what a screen asks for after it was left for its own, and not for the next one’s', async () => {
  const nextTask = () => new Promise((resolve) => setImmediate(resolve))
  // Leaving a screen in an earlier test may have started goOnAside, which counts down over promise
  // steps. A new task begins only after these have run, so the counter is back at 0.
  await nextTask()
  router.addRoute({ path: '/next', component: {}, meta: { anon: true } })
  await router.replace('/')
  const left = router.replace('/next')
  // The first answer waits for the navigation, so its screen has already been left when it
  // arrives.
  mock.onGet('/first').reply(() => left.then(() => [200]))
  mock.onGet('/second').reply(503)
  const loading = vi.spyOn(toast, 'loading')
  await expect(get({ url: '/first' }).then(() => get({ url: '/second' }))).rejects.toThrow('服务不可用')
  // Only the first request, sent before the navigation was through, showed that it loads. The
  // second followed within the promise steps and counts as asked by the screen that was left.
  expect(loading).toHaveBeenCalledTimes(1)
  expect(fail).not.toHaveBeenCalled()

  // After a new task the same request belongs to the current screen again, and its failure is
  // told.
  await nextTask()
  await expect(get({ url: '/second' })).rejects.toThrow('服务不可用')
  expect(fail).toHaveBeenCalledTimes(1)
})

it.each([
  [1000, 0],
  [1001, 1],
])('writes down what takes more than a second: %i ms', async (time, lines) => {
  // Only the date is faked: the handler moves the clock forward by itself, while timers and
  // promises go on as usual. The limit is exclusive, so 1000 ms writes nothing and 1001 ms one
  // entry.
  vi.useFakeTimers({ toFake: ['Date'] })
  const log = vi.spyOn(console, 'groupCollapsed')
  mock.onGet('/x').reply(() => {
    vi.setSystemTime(Date.now() + time)
    return [200]
  })
  await get({ doLoading: false })
  expect(log).toHaveBeenCalledTimes(lines)
})

it('ends the session once for several refusals, and only the session that was refused', async () => {
  mock.onGet('/x').reply(401)
  // The first refusal logs out and empties the token. The other two then find a token that differs
  // from the one they were sent with, and end nothing.
  await Promise.allSettled([get(), get(), get()])
  expect(session.logout).toHaveBeenCalledTimes(1)
  expect(session.logout).toHaveBeenCalledWith(true)

  session.accessToken = 'token-2'
  const late = get()
  // The request went out with token-2, so its refusal must not end the session of token-3.
  session.accessToken = 'token-3'
  await expect(late).rejects.toThrow('请求未授权')
  await expect(get({ keepSession: true })).rejects.toThrow('请求未授权')
  // Without a token there was no session that the service could have refused.
  session.accessToken = ''
  await expect(get()).rejects.toThrow('请求未授权')
  expect(session.logout).toHaveBeenCalledTimes(1)
})

it('tells the user why he has to sign in again, even if it was a poll that found out', async () => {
  mock.onGet('/x').reply(401)
  session.logout.mockImplementation(async () => expect(fail).not.toHaveBeenCalled())
  await expect(get({ silent: true })).rejects.toThrow()
  expect(fail).toHaveBeenCalledExactlyOnceWith(expect.objectContaining({ message: '请求未授权' }))

  // This poll is refused after the next session has begun: it ends nothing, so it keeps quiet like
  // any other poll.
  const late = get({ silent: true })
  session.accessToken = 'token-2'
  await expect(late).rejects.toThrow()
  expect(fail).toHaveBeenCalledTimes(1)
})

it('leaves the user on the login screen', async () => {
  router.addRoute({ path: '/login', name: 'Login', component: {}, meta: { anon: true } })
  session.accessToken = ''
  await router.push('/login')
  session.accessToken = 'token-1'
  mock.onGet('/x').reply(401)
  await expect(get()).rejects.toThrow()
  // On a sign-in screen the session still ends, but logout is told false, as the user is already
  // where he would be sent.
  expect(session.logout).toHaveBeenCalledWith(false)
})

it.each([200, 503])('keeps from the stores and the next user what comes late with status %i', async (status) => {
  mock.onGet('/x').reply(status)
  const answer = get()
  // The request noted its token when it was sent. A success is then replaced by LoggedOut, while a
  // 503 keeps its own error and carries LoggedOut as its cause.
  session.accessToken = ''
  expect(isLoggedOut(await answer.catch((error) => error))).toBe(true)
  expect(fail).not.toHaveBeenCalled()
})
