import { beforeEach, expect, it, vi } from 'vitest'
import type { ModuleConfig } from '../config/module'

const component = async () => ({})
const entries = (module: string): Partial<ModuleConfig> => ({
  launcherConfigs: [{ code: `${module}_LAUNCHER`, name: module, order: 1 }],
  tabConfigs: [{ code: 'HOME_TAB', name: '首页', order: 0, activeIcon: '', inactiveIcon: '', component }],
})
const route = (path: string, name: string) => ({ path, name, component })

/** The registry of a fresh start, running as the mine edition with these modules enabled. */
async function freshStart(moduleKeyList: string[], edition: 'mine' | 'center' | 'tsz' = 'mine') {
  vi.resetModules()
  const { AppInfoRepo, runAs } = await import('../config/editions')
  const { appConfig } = await import('../config/appConfig')
  const { defineModule, moduleHandle } = await import('../config/module')
  const { constantRepo } = await import('../constant/constantRepo')
  const { settledRoutes } = await import('../constant/settledRoutes')
  const { PlatformUtil } = await import('./platformUtil')
  runAs(edition)
  appConfig.moduleKeyList = moduleKeyList
  const bundles = {
    platform: { name: '平台模块', packageName: '' },
    center: { name: '中心端模块', packageName: AppInfoRepo.center.packageName },
    mine: { name: '矿端模块', packageName: AppInfoRepo.mine.packageName },
  }
  const register = (bundle: keyof typeof bundles, key: string, offers: Partial<ModuleConfig> = {}) =>
    PlatformUtil.registerModule(defineModule(moduleHandle(key, key), offers), bundles[bundle])
  return { register, constantRepo, settledRoutes }
}

beforeEach(() => {
  vi.spyOn(console, 'groupCollapsed').mockReturnValue()
})

it('registers what the configuration enables, and the platform always', async () => {
  const { register, constantRepo } = await freshStart(['ON'])
  register('platform', 'UNION_APP')
  register('mine', 'OFF', { routerConfigs: [route('/off', 'off')] })
  register('mine', 'ON', { routerConfigs: [route('/on', 'on')], constantData: { limit: 1 } })
  expect([...constantRepo.MODULE.keys()]).toEqual(['UNION_APP', 'ON'])
  expect(constantRepo.ROUTER_CONFIG).toMatchObject([{ path: '/on', meta: { moduleKey: 'ON' } }])
  expect(constantRepo.GLOBAL_CONST).toEqual({ limit: 1 })
})

it('shows entries only in the edition that they belong to', async () => {
  const { register, constantRepo } = await freshStart(['CENTER', 'MINE'])
  register('center', 'CENTER', entries('CENTER'))
  const steps = (['center', 'mine', undefined] as const).map((edition) => ({ edition, run: async () => edition }))
  register('mine', 'MINE', { ...entries('MINE'), processSyncAfterLogin: steps })
  expect([...constantRepo.LAUNCHER.keys()]).toEqual(['MINE_LAUNCHER'])
  expect(constantRepo.TAB.get('HOME_TAB')?.moduleKey).toBe('MINE')
  const run = constantRepo.PROCESS_SYNC_FUNC_AFTER_LOGIN.map((step) => step())
  expect(await Promise.all(run)).toEqual(['mine', undefined])
})

it('refuses a code or key that is taken', async () => {
  const { register } = await freshStart(['A', 'B'])
  register('mine', 'A', entries('A'))
  expect(() => register('mine', 'B', entries('B'))).toThrow('注册失败，[HOME_TAB]Tab已存在')
  expect(() => register('mine', 'A')).toThrow('注册失败，[A]模块已存在')
})

it.each([
  ['mine', '矿端'],
  ['center', '中心端'],
  ['tsz', '矿端'],
] as const)('settles a path that both editions declare: in %s it is the one of %s', async (edition, title) => {
  const { register, settledRoutes } = await freshStart(['CENTER', 'MINE'], edition)
  const legal = (page: string) => ({ routerConfigs: [{ ...route('/legal', 'legal'), meta: { page } }] })
  register('center', 'CENTER', legal('中心端'))
  register('mine', 'MINE', legal('矿端'))
  expect(settledRoutes().map(({ meta }) => meta?.page)).toEqual([title])
})

it('refuses any other repeated path, and leaves a repeated name to the first', async () => {
  const { register, settledRoutes } = await freshStart(['A', 'B', 'C'])
  register('mine', 'A', { routerConfigs: [route('/a', 'same')] })
  register('mine', 'B', { routerConfigs: [route('/b', 'same')] })
  expect(settledRoutes().map(({ name }) => name)).toEqual(['same', undefined])
  register('mine', 'C', { routerConfigs: [route('/a', 'c')] })
  expect(settledRoutes).toThrow('路由路径重复：/a')
})
