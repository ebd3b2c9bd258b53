import { beforeEach, expect, it, type MockInstance, vi } from 'vitest'
import { router } from '../router/router'
import { connect } from '../session'
import { toast } from '../toast'
import { mock, mockRequest, RequestUtil } from './mock'
import type { RequestOptions } from './request'

const session = { accessToken: 'token-1', mineCode: 'M1', mineName: '', userModules: [], logout: vi.fn() }
let fail: MockInstance<typeof toast.fail>
const get = (options: RequestOptions = {}) => mockRequest({ url: '/x', method: 'get', ...options })
const sentHeaders = () => mock.history.get.slice(-1)[0]?.headers

beforeEach(() => {
  mock.reset()
  mock.onGet('/x').reply(...RequestUtil.responseSuccess('data'))
  fail = vi.spyOn(toast, 'fail').mockReturnValue()
  Object.assign(session, { accessToken: 'token-1', mineCode: 'M1' })
  session.logout.mockImplementation(async () => {
    session.accessToken = ''
  })
  connect({ session })
})

it.each([
  ['a signed-in user', {}, { Authorization: 'Bearer token-1', mineCode: 'M1' }],
  [
    'an anonymous call, which may bring its own',
    { anon: true, headers: { Authorization: 'Basic x' } },
    { Authorization: 'Basic x', mineCode: 'M1' },
  ],
])('sends the headers of %s', async (_, options, headers) => {
  expect((await get(options)).data).toEqual({ code: 0, msg: '成功', data: 'data' })
  expect(sentHeaders()).toMatchObject(headers)
})

it.each([
  [404, '请求地址出错'],
  [418, '未知错误'],
  [503, '服务不可用'],
])('says what status %i means', async (status, text) => {
  mock.onGet('/x').reply(status)
  await expect(get()).rejects.toThrow(text)
  expect(fail).toHaveBeenCalledWith(expect.objectContaining({ message: text }))
  expect(session.logout).not.toHaveBeenCalled()
})

it('says that time ran out, and nothing for a poll', async () => {
  mock.onGet('/x').timeout()
  await expect(get({ silent: true })).rejects.toThrow('接口请求超时')
  expect(fail).not.toHaveBeenCalled()
  await expect(get()).rejects.toThrow('接口请求超时')
  expect(fail).toHaveBeenCalledTimes(1)
})

it('ends the session once for several refusals, and only the session that was refused', async () => {
  mock.onGet('/x').reply(401)
  await Promise.allSettled([get(), get(), get()])
  expect(session.logout).toHaveBeenCalledTimes(1)
  expect(session.logout).toHaveBeenCalledWith(true)

  session.accessToken = 'token-2'
  const late = get()
  session.accessToken = 'token-3'
  await expect(late).rejects.toThrow('请求未授权')
  await expect(get({ keepSession: true })).rejects.toThrow('请求未授权')
  expect(session.logout).toHaveBeenCalledTimes(1)
})

it('leaves the user on the login screen', async () => {
  router.addRoute({ path: '/login', name: 'Login', component: {}, meta: { anon: true } })
  session.accessToken = ''
  await router.push('/login')
  mock.onGet('/x').reply(401)
  await expect(get()).rejects.toThrow()
  expect(session.logout).toHaveBeenCalledWith(false)
})

it('hands no answer to the stores once its user is gone', async () => {
  const answer = get()
  session.accessToken = ''
  await expect(answer).rejects.toThrow('登录已退出')
})
