/*
 * Drives the shared appConfig against a mocked HTTP client and checks what it holds afterwards,
 * what it wrote to its cache document and what it sent. A test sets the next reply, loads, then
 * reads the singleton, the cache or the mock's request history. The singleton and the cache
 * outlive a single test, so both are emptied beforehand, along with the mock's handlers and
 * history. Without that, a load that isn't forced could be served from an earlier test's cache and
 * the request counts would be off.
 */
import MockAdapter from 'axios-mock-adapter'
import { beforeEach, expect, it, vi } from 'vitest'
import { sampleSettings } from '../../../backend/settings'
import { RequestUtil } from '../request/mock'
import { client } from '../request/request'
import { connect } from '../session'
import { dbLocal } from '../storage/moduleDb'
import { toast } from '../toast'
import { APP_CONFIG, appConfig } from './appConfig'
import { applySettings } from './settings'

const GATE = 'https://gate.example'
const logout = vi.fn()
const server = new MockAdapter(client)
/**
 * The helper yields the arguments of `reply`, hence the spread. A second call takes the place of
 * the first, as both match any GET.
 */
const answer = (data: unknown) => server.onGet().reply(...RequestUtil.responseSuccess(data))
const host = (code: string, value: string, type = 'api_host') => ({ type, code, value })

beforeEach(() => {
  applySettings(sampleSettings(GATE, 'mine'))
  // The session carries a token, so that a missing Authorization header proves the request was
  // anonymous and not merely that nobody was logged in.
  connect({ session: { accessToken: 't', userId: '', mineCode: '', mineName: '', userModules: [], logout } })
  server.reset()
  appConfig.clear()
  dbLocal(APP_CONFIG).dbClear()
})

it('asks anonymously for what this edition may use, and takes only addresses that there are', async () => {
  answer({
    moduleKeyList: ['SLENC'],
    appConfigList: [
      { code: 'enable_online_update', value: '00' },
      { code: 'enable_ec_communication', value: '01' },
    ],
    appModuleConfigList: [host('a', 'https://a'), host('empty', ''), host('page', 'https://page', 'h5_host')],
  })
  await appConfig.loadConfig(true)
  const [request] = server.history.get
  expect(request?.url).toBe(`${GATE}/services/union_app_host/demo/app/info/loadConfig/com.vornix.strataweb.ent/CLOUD`)
  expect(request?.headers?.Authorization).toBeUndefined()
  // Of the three hosts, `empty` drops out for its blank value and `page` for its type `h5_host`;
  // only `a` is left.
  expect(appConfig.apiHostConfig).toEqual({ a: 'https://a' })
  expect(appConfig.hasModule('SLENC')).toBe(true)
  // The value '00' means on, so '01' reads as off.
  expect([appConfig.isOnlineUpdateEnabled(), appConfig.isEcCommunicationEnabled()]).toEqual([true, false])
})

it('keeps nothing of the configuration before', async () => {
  answer({
    moduleKeyList: ['SLENC'],
    appConfigList: [{ code: 'x', value: '1' }],
    appModuleConfigList: [host('a', 'A')],
  })
  await appConfig.loadConfig(true)
  // One list is null and another, `appConfigList`, is left out: both must end as empty
  // collections, not as leftovers of the first load.
  answer({ moduleKeyList: null, appModuleConfigList: [host('b', 'B')] })
  await appConfig.loadConfig(true)
  expect(appConfig).toMatchObject({ apiHostConfig: { b: 'B' }, moduleKeyList: [], params: {} })
  expect(appConfig.getHost('a')).toBeUndefined()
})

it('takes over a cached configuration, but never who the app is', async () => {
  answer({ moduleKeyList: ['SLENC'] })
  await appConfig.loadConfig()
  expect(server.history.get).toHaveLength(1)

  const others = { name: '青鸮', packageName: 'com.vornix.strataweb.ting', env: 'LOCAL', skyGateHost: 'https://old' }
  // The cached record now carries another edition's identity beside the modules that were loaded.
  dbLocal(APP_CONFIG).dbSet('appConfig', { ...appConfig.record, ...others })
  // Empties memory only; the cache document stays, so the next load has to read it.
  appConfig.clear()
  await appConfig.loadConfig()
  // Still one request: the second load came from the cache.
  expect(server.history.get).toHaveLength(1)
  expect(appConfig.record).toMatchObject({
    name: '石鸮',
    packageName: 'com.vornix.strataweb.ent',
    env: 'CLOUD',
    skyGateHost: `${GATE}/services/union_app_host`,
    moduleKeyList: ['SLENC'],
  })
})

it.each([
  ['a refusal', 200, { code: 1, msg: '维护中', data: { moduleKeyList: [] } }, '加载应用配置失败'],
  ['an empty answer', 200, { code: 0, data: null }, '加载应用配置失败'],
  ['a missing right', 401, undefined, '请求未授权'],
])('stays as it was after %s, and so does the session', async (_, status, body, reason) => {
  // A good load comes first, so that there is something for the failing one to spoil.
  answer({ appModuleConfigList: [host('a', 'A')] })
  await appConfig.loadConfig(true)
  server.onGet().reply(status, body)
  await expect(appConfig.loadConfig(true)).rejects.toThrow(reason)
  expect(appConfig.getHost('a')).toBe('A')
  // The cache must survive as well, or the next start would begin without addresses.
  expect(dbLocal(APP_CONFIG).dbGet('appConfig')).toMatchObject({ apiHostConfig: { a: 'A' } })
  expect(logout).not.toHaveBeenCalled()
})

it('covers nothing that the user reads while it reloads beside him', async () => {
  const shown = [vi.spyOn(toast, 'loading'), vi.spyOn(toast, 'fail')]
  server.onGet().reply(503)
  await expect(appConfig.loadConfig(true, true)).rejects.toThrow()
  for (const spy of shown) expect(spy).not.toHaveBeenCalled()
  await expect(appConfig.loadConfig(true)).rejects.toThrow()
  // The count covers both loads: the quiet one added nothing, the ordinary one a single call to
  // each.
  for (const spy of shown) expect(spy).toHaveBeenCalledTimes(1)
})
