import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { appConfig } from '../config/appConfig'
import { applySettings } from '../config/settings'
import { connect } from '../session'
import { client } from './request'
import { path, service } from './service'
import { unwrap } from './unwrap'

const GATE = 'https://gate.example'
const logout = vi.fn()
let answers: Record<string, () => Response>
const asked: string[] = []

const configuration = (hosts: Record<string, string>, rest = {}) =>
  Response.json({
    code: 0,
    data: {
      ...rest,
      appModuleConfigList: Object.entries(hosts).map(([code, value]) => ({ type: 'api_host', code, value })),
    },
  })

beforeEach(() => {
  applySettings({
    skyGateHost: GATE,
    platformClientCredentials: 'a',
    userCenterClientCredentials: 'b',
    serviceHotline: '1',
    fingerprintPassword: 'x',
  })
  connect({ session: { accessToken: 't', mineCode: '', mineName: '', userModules: [], logout } })
  vi.spyOn(console, 'groupCollapsed').mockReturnValue()
  appConfig.clear()
  asked.length = 0
  client.defaults.adapter = 'fetch'
  client.defaults.env = {
    fetch: async ({ url }: Request) => {
      asked.push(url)
      const [, answer] = Object.entries(answers).find(([part]) => url.includes(part)) ?? []
      return answer?.() ?? new Response(null, { status: 404 })
    },
  } as typeof client.defaults.env
})
afterEach(() => vi.restoreAllMocks())

it('encodes what is put into a path, and nothing else', () => {
  expect(path`/mine/${'a/b ?#%'}/${7}`).toBe('/mine/a%2Fb%20%3F%23%25/7')
})

it('sends nothing without an address, or with a path that lacks a value', async () => {
  answers = { loadConfig: () => configuration({ mine_host: 'https://mine.example', empty_host: '' }) }
  await appConfig.loadConfig(true)
  asked.length = 0
  await expect(service('other_host').get(path`/x`)).rejects.toThrow('请求地址出错')
  await expect(service('empty_host').get(path`/x`)).rejects.toThrow('请求地址出错')
  await expect(service('mine_host').get(path`/x/${undefined}`)).rejects.toThrow('请求地址出错')
  expect(asked).toEqual([])
})

it('waits for a running reload of the addresses, and makes up for a failed one', async () => {
  const loads = [() => new Response(null, { status: 503 }), () => configuration({ mine_host: 'https://mine.example' })]
  answers = {
    loadConfig: () => loads.shift()?.() ?? new Response(null, { status: 500 }),
    '/people': () => Response.json({ code: 0, data: 12 }),
  }
  const reload = appConfig.loadConfig(true, true)
  const call = unwrap(service('mine_host').get<number>(path`/people`))
  await expect(reload).rejects.toThrow('服务不可用')
  expect(await call).toBe(12)
  expect(asked).toHaveLength(3)
})

it('replaces the configuration whole, but never who the app is', async () => {
  answers = {
    loadConfig: () =>
      configuration({ a: 'https://a' }, { appConfigList: [{ code: 'enable_online_update', value: '00' }] }),
  }
  await appConfig.loadConfig(true)
  expect(appConfig.isOnlineUpdateEnabled()).toBe(true)
  answers = { loadConfig: () => configuration({ b: 'https://b' }) }
  await appConfig.loadConfig(true)
  expect(appConfig.apiHostConfig).toEqual({ b: 'https://b' })
  expect(appConfig.isOnlineUpdateEnabled()).toBe(false)
  expect(appConfig.moduleKeyList).toEqual([])

  answers = { loadConfig: () => Response.json({ code: 1, msg: '维护中' }) }
  await expect(appConfig.loadConfig(true)).rejects.toThrow('加载应用配置失败')
  appConfig.clear()
  await appConfig.loadConfig()
  expect(appConfig.record).toMatchObject({ packageName: 'com.vornix.strataweb.ent', apiHostConfig: { b: 'https://b' } })
})

it('does not end the session when the configuration is refused', async () => {
  answers = { loadConfig: () => new Response(null, { status: 401 }) }
  await expect(appConfig.loadConfig(true)).rejects.toThrow('请求未授权')
  expect(logout).not.toHaveBeenCalled()
})

it.each([
  [{ code: 0, data: 5 }, undefined, 5],
  [{ code: 1, msg: '无权限' }, '加载失败', '无权限'],
  [{ code: 1 }, '加载失败', '加载失败'],
])('reads the envelope %j', async (body, text, outcome) => {
  const call = Promise.resolve({ data: body } as Parameters<typeof unwrap>[0] extends Promise<infer A> ? A : never)
  if (typeof outcome === 'number') expect(await unwrap(call, text)).toBe(outcome)
  else await expect(unwrap(call, text)).rejects.toThrow(outcome)
})
