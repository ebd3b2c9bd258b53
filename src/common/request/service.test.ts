/*
 * Checks how service and path turn a host code and a template into a request. The address of a
 * host comes from a configuration that is itself loaded over HTTP, so the same mocked client
 * answers both loadConfig and the calls under test. Settings, addresses and handlers are set anew
 * before each test, which makes the first call load the configuration again.
 */
import MockAdapter from 'axios-mock-adapter'
import { beforeEach, expect, it, vi } from 'vitest'
import { sampleSettings } from '../../../backend/settings'
import { appConfig } from '../config/appConfig'
import { applySettings } from '../config/settings'
import { connect, type Session } from '../session'
import { toast } from '../toast'
import { RequestUtil } from './mock'
import { client } from './request'
import { path, service } from './service'

/**
 * The adapter sits on the client that the app itself uses, so its handling of long numbers and its
 * interceptor take part here, unlike with mockRequest.
 */
const server = new MockAdapter(client)
const mine = service('mine_host')
const configuration = RequestUtil.responseSuccess({
  appModuleConfigList: [{ type: 'api_host', code: 'mine_host', value: 'https://mine.example' }],
})

beforeEach(() => {
  applySettings(sampleSettings('https://gate.example', 'mine'))
  appConfig.clear()
  server.reset()
  server.onGet(/loadConfig/).reply(...configuration)
  server.onAny(/people/).reply(...RequestUtil.responseSuccess(12))
})

it('encodes what is put into a path, and nothing else', () => {
  // The slash becomes %2F, so the value stays one segment of the path, and the number 0 counts as
  // a value although it is falsy.
  expect(path`/mine/${'a/b ?#%'}/${0}`).toBe('/mine/a%2Fb%20%3F%23%25/0')
})

it('sends a body with its query, or the query alone', async () => {
  await mine.post(path`/people`, { name: '陈永福' }, { query: { notify: 1 } })
  await mine.get(path`/people`, { page: 2 })
  const url = 'https://mine.example/people'
  expect(server.history.post).toMatchObject([{ url, params: { notify: 1 }, data: '{"name":"陈永福"}' }])
  // Only the last GET is compared, since loading the addresses is a GET as well.
  expect(server.history.get.slice(-1)).toMatchObject([{ url, params: { page: 2 }, data: undefined }])
})

it.each([
  ['without an address', service('other_host'), path`/people`],
  ['to a path whose value is missing', mine, path`/people/${undefined}`],
  ['to a path whose value is null', mine, path`/people/${null}`],
  ['to a path whose value is empty', mine, path`/people/${''}`],
])('sends nothing %s', async (_, host, to) => {
  const fail = vi.spyOn(toast, 'fail')
  await expect(host.delete(to, undefined, { silent: true })).rejects.toThrow('请求地址出错')
  expect(fail).not.toHaveBeenCalled()
  await expect(host.delete(to)).rejects.toThrow('请求地址出错')
  expect(fail).toHaveBeenCalledTimes(1)
  // The failure arises before anything is sent, yet it is told like that of a real call: by a
  // toast, unless the call is silent.
  expect(server.history.delete).toEqual([])
})

it('reads an id that is too long for a number as it was sent', async () => {
  // The body is raw text, because a number beyond 9007199254740991 would already lose its last
  // digits in a JavaScript literal.
  server.onGet(/people/).reply(200, '{"code":0,"data":{"id":1234567890123456789}}')
  expect((await mine.get(path`/people`)).data.data).toEqual({ id: '1234567890123456789' })
})

it('waits for a running reload of the addresses, and makes up for a failed one', async () => {
  let loads = 0
  // The counter is 0 at the first load, which fails with 503, and above 0 from then on, when the
  // addresses arrive.
  server.onGet(/loadConfig/).reply(() => (loads++ ? configuration : [503]))
  const reload = appConfig.loadConfig(true, true)
  const call = mine.get<number>(path`/people`)
  await expect(reload).rejects.toThrow('服务不可用')
  expect((await call).data.data).toBe(12)
  // The failed load, the repeated load and the call itself make three.
  expect(server.history.get).toHaveLength(3)
})

it('tells a service outside the platform neither user nor mine, and shows nothing of its call', async () => {
  connect({ session: { accessToken: 'T', mineCode: '53910101' } as Session })
  // This call also brings the addresses, so the plain call after it needs no load of its own that
  // could disturb the spies or the last two entries of the history.
  await mine.get(path`/people`)
  const [loading, fail] = [vi.spyOn(toast, 'loading'), vi.spyOn(toast, 'fail')]
  await service('mine_host', { plain: true }).get(path`/people`)
  const [known, plain] = server.history.get.slice(-2).map(({ headers }) => headers)
  expect(known).toMatchObject({ Authorization: 'Bearer T', mineCode: '53910101' })
  expect([plain?.Authorization, plain?.mineCode]).toEqual([undefined, undefined])

  // A plain call keeps the session and is silent, so even a 401 reaches nobody but the caller.
  server.onAny(/shifts/).reply(401)
  await expect(service('mine_host', { plain: true }).get(path`/shifts`)).rejects.toThrow('请求未授权')
  expect(loading).not.toHaveBeenCalled()
  expect(fail).not.toHaveBeenCalled()
})
