/*
 * Registers small modules and checks what arrives in the shared registry: which modules get in, in
 * which edition their entries show, what a later module replaces and what it is refused for.
 * Routes are checked after they are settled, where repeated paths and names come out. Registry and
 * configuration live in module scope, so each test loads them anew through `freshStart` and works
 * with the objects that it returns.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import type { ModuleConfig } from '../config/module'

const component = async () => ({})
const entry = { code: 'HOME', name: '首页', order: 0 }
/** One entry of every kind; only within a kind must codes differ. */
const entries = {
  launcherConfigs: [entry],
  launcherUserTabConfigs: [{ ...entry, groupCode: 'group1' }],
  widgetConfigs: [{ ...entry, component }],
  homeWidgetConfigs: [{ ...entry, component }],
  tabConfigs: [{ ...entry, component, activeIcon: '', inactiveIcon: '' }],
} satisfies Partial<ModuleConfig>
const route = (path: string, name: string) => ({ path, name, component })

/** The registry of a fresh start, running as the mine edition with these modules enabled. */
async function freshStart(moduleKeyList: string[], edition: 'mine' | 'center' | 'tsz' = 'mine') {
  // Without this the imports below would give the instances of the test before, with its
  // registrations. They all have to come after it, so that they share one new registry.
  vi.resetModules()
  const { AppInfoRepo, runAs } = await import('../config/editions')
  const { appConfig } = await import('../config/appConfig')
  const { defineModule, moduleHandle } = await import('../config/module')
  const { constantRepo } = await import('../constant/constantRepo')
  const { settledRoutes } = await import('../constant/settledRoutes')
  const { PlatformUtil } = await import('./platformUtil')
  runAs(edition)
  appConfig.moduleKeyList = moduleKeyList
  // The platform bundle has no package name, which admits its entries in any edition; the other
  // two are tied to the package of theirs.
  const bundles = {
    platform: { name: '平台模块', packageName: '' },
    center: { name: '中心端模块', packageName: AppInfoRepo.center.packageName },
    mine: { name: '矿端模块', packageName: AppInfoRepo.mine.packageName },
  }
  // The key serves as the name too, because `registerModule` throws when either is missing.
  const register = (bundle: keyof typeof bundles, key: string, offers: Partial<ModuleConfig> = {}) =>
    PlatformUtil.registerModule(defineModule(moduleHandle(key, key), offers), bundles[bundle])
  return { register, constantRepo, settledRoutes }
}

beforeEach(() => {
  vi.spyOn(console, 'groupCollapsed').mockReturnValue()
})

it('registers what the configuration enables, and always what the app needs', async () => {
  const { register, constantRepo } = await freshStart(['ON'])
  register('platform', 'ACCOUNT', { required: true })
  register('mine', 'OFF', { routerConfigs: [route('/off', 'off')] })
  register('mine', 'ON', { routerConfigs: [route('/on', 'on')], constantData: { limit: 1 } })
  // ACCOUNT isn't in the enabled list and gets in as required. OFF is turned away before its route
  // is registered, so "/off" is missing below.
  expect([...constantRepo.MODULE.keys()]).toEqual(['ACCOUNT', 'ON'])
  expect(constantRepo.ROUTER_CONFIG).toMatchObject([{ path: '/on', meta: { moduleKey: 'ON' } }])
  expect(constantRepo.GLOBAL_CONST).toEqual({ limit: 1 })
})

it('shows entries only in the edition that they belong to', async () => {
  const { register, constantRepo } = await freshStart(['CENTER', 'MINE'])
  // CENTER is enabled, so only the package name of its bundle keeps its entries out. Were they
  // admitted, the same code HOME would make the registration of MINE throw.
  register('center', 'CENTER', entries)
  // One step for each of two editions and one for none; each returns its own edition, so the
  // results tell which were kept.
  const steps = (['center', 'mine', undefined] as const).map((edition) => ({ edition, run: async () => edition }))
  register('mine', 'MINE', { ...entries, processSyncAfterLogin: steps })
  const { LAUNCHER, LAUNCHER_USER_TAB, WIDGET, HOME_WIDGET, TAB } = constantRepo
  for (const kind of [LAUNCHER, LAUNCHER_USER_TAB, WIDGET, HOME_WIDGET, TAB]) {
    expect([...kind.values()]).toMatchObject([{ code: 'HOME', moduleKey: 'MINE', moduleGroup: { name: '矿端模块' } }])
  }
  const run = constantRepo.PROCESS_SYNC_FUNC_AFTER_LOGIN.map((step) => step())
  expect(await Promise.all(run)).toEqual(['mine', undefined])
})

it('lets a later module replace a constant or a host alias, and says so of the address', async () => {
  const { register, constantRepo } = await freshStart(['A', 'B'])
  const log = vi.spyOn(console, 'log')
  register('mine', 'A', { apiHostConfig: { mine: 'a_host', same: 'host' }, constantData: { limit: 1 } })
  register('mine', 'B', { apiHostConfig: { mine: 'b_host', same: 'host' }, constantData: { limit: 2 } })
  expect(constantRepo.API_HOST.get('mine')).toBe('b_host')
  expect(constantRepo.GLOBAL_CONST).toEqual({ limit: 2 })
  // Only `mine` changes its host, from a_host to b_host. `same` gets the host that it had, and the
  // constant goes from 1 to 2 without such a line.
  const warnings = log.mock.calls.flat().filter((line) => String(line).includes('覆盖'))
  expect(warnings).toEqual([expect.stringMatching(/^mine：.*\(a_host\).*\(b_host\)/)])
})

it('refuses a code or key that is taken', async () => {
  const { register } = await freshStart(['A', 'B'])
  register('mine', 'A', entries)
  // One kind at a time, so that the error can only come from that kind. It is thrown before the
  // key B is registered, which is why B can be tried again for the next kind.
  const again = (kind: keyof typeof entries) => () => register('mine', 'B', { [kind]: entries[kind] })
  expect(again('launcherConfigs')).toThrow('注册失败，[HOME]启动器已存在')
  expect(again('launcherUserTabConfigs')).toThrow('注册失败，[HOME]我的页面启动器已存在')
  expect(again('widgetConfigs')).toThrow('注册失败，[HOME]小组件已存在')
  expect(again('homeWidgetConfigs')).toThrow('注册失败，[HOME]首页小组件已存在')
  expect(again('tabConfigs')).toThrow('注册失败，[HOME]Tab已存在')
  // With nothing to offer, the second A gets as far as its key and fails there.
  expect(() => register('mine', 'A')).toThrow('注册失败，[A]模块已存在')
})

it.each([
  ['mine', '矿端'],
  ['center', '中心端'],
  ['tsz', '矿端'],
] as const)('settles a path that both editions declare: in %s it is the one of %s', async (edition, title) => {
  const { register, settledRoutes } = await freshStart(['CENTER', 'MINE'], edition)
  const legal = (page: string) => ({ ...route('/legal', 'legal'), meta: { page } })
  // The center module comes first in all three cases, so the order of registration can't be what
  // picks the page in `mine` and `tsz`.
  register('center', 'CENTER', { routerConfigs: [legal('中心端'), route('/map', 'map')] })
  register('mine', 'MINE', { routerConfigs: [legal('矿端'), route('/tasks', 'tasks')] })
  // The path declared twice is left once.
  expect(settledRoutes().map(({ path }) => path)).toEqual(['/legal', '/map', '/tasks'])
  expect(settledRoutes()[0]?.meta?.page).toBe(title)
})

it('refuses any other repeated path, and leaves a repeated name to the first', async () => {
  const { register, settledRoutes } = await freshStart(['A', 'B', 'C'])
  register('mine', 'A', { routerConfigs: [route('/a', 'same')] })
  register('mine', 'B', { routerConfigs: [route('/b', 'same')] })
  // The second route keeps its path "/b" and loses only its name, since two routes can't share
  // one.
  expect(settledRoutes().map(({ name }) => name)).toEqual(['same', undefined])
  register('mine', 'C', { routerConfigs: [route('/a', 'c')] })
  // Registering the repeated "/a" passes; the error comes when the routes are settled. The same
  // function worked two lines of the test earlier, so it reads the registry at each call.
  expect(settledRoutes).toThrow('路由路径重复：/a')
})
