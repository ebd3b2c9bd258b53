/*
 * Takes a module's configuration apart and enters the pieces into `constantRepo`, which all
 * modules share. A module that is neither required nor enabled leaves no trace. Of one that gets
 * in, routes, host aliases, dictionary loaders and constants are passed on whole, while entries
 * and login steps are sorted by edition. Enabled modules and edition are read during the call, so
 * both have to be set before it.
 */
import { appConfig } from '../config/appConfig'
import { type EditionKey, isEdition } from '../config/editions'
import type { ModuleConfig, ModuleGroup } from '../config/module'
import { constantRepo } from '../constant/constantRepo'
import { LogUtil } from './logUtil'

/**
 * Without an edition an entry belongs to all of them.
 */
const offeredHere = ({ edition }: { edition?: EditionKey }) => !edition || isEdition(edition)

export const PlatformUtil = {
  /** Registers what an enabled module offers; its entries only in their own edition. */
  registerModule(module: ModuleConfig, moduleGroup: ModuleGroup) {
    const { name, moduleKey } = module
    if (!name) throw new Error('模块配置必须包含name')
    if (!moduleKey) throw new Error('模块配置必须包含moduleKey，且全局唯一')
    // Stands before the first registration, so a module that isn't enabled is skipped whole and
    // without an error.
    if (!module.required && !appConfig.hasModule(moduleKey)) return

    constantRepo.registerRouterConfig(module.routerConfigs, moduleKey)
    for (const [alias, hostCode] of Object.entries(module.apiHostConfig)) {
      constantRepo.registerApiHostAlias(alias, hostCode)
    }

    // A group without a package name is at home in each edition.
    const entriesAdmitted = !moduleGroup.packageName || moduleGroup.packageName === appConfig.packageName
    // Each entry is copied and marked with its module and group; the declared configuration stays
    // unchanged.
    const admitted = <Entry extends { edition?: EditionKey }>(entries: Entry[]) =>
      entriesAdmitted ? entries.filter(offeredHere).map((entry) => ({ ...entry, moduleKey, moduleGroup })) : []
    // Handed over as bare functions, the register methods are called without `this` and must not
    // rely on it.
    admitted(module.launcherConfigs).forEach(constantRepo.registerLauncher)
    admitted(module.launcherUserTabConfigs).forEach(constantRepo.registerLauncherUserTab)
    admitted(module.widgetConfigs).forEach(constantRepo.registerWidget)
    admitted(module.homeWidgetConfigs).forEach(constantRepo.registerHomeWidget)
    admitted(module.tabConfigs).forEach(constantRepo.registerTab)

    // Binds each loader to its module without running it yet.
    constantRepo.DICT_LOADER.push(...module.dictLoaders.map((load) => () => load(module)))
    // Login steps go by their own edition alone; the package name of the group plays no part.
    const steps = (processes: ModuleConfig['processSyncAfterLogin']) =>
      processes.filter(offeredHere).map(({ run }) => run)
    constantRepo.PROCESS_SYNC_FUNC_AFTER_LOGIN.push(...steps(module.processSyncAfterLogin))
    constantRepo.PROCESS_ASYNC_FUNC_AFTER_LOGIN.push(...steps(module.processAsyncAfterLogin))
    constantRepo.registerGlobalConst(module.constantData)
    constantRepo.registerModule({ ...module, moduleGroup })
    reportRegistration(module, moduleGroup, entriesAdmitted)
  },
}

/**
 * Counts what the module declares, not what was admitted: two launchers of another package read
 * "非当前APP启动器，已忽略2条".
 */
function reportRegistration(module: ModuleConfig, bundle: ModuleGroup, entriesAdmitted: boolean) {
  const entries = (title: string, ignored: string, list: unknown[]) =>
    `🐎 ${title}: ${entriesAdmitted ? '' : `非当前${ignored}，已忽略`}${list.length}条`
  LogUtil.groupCollapsedLog(`✅ ${bundle.name}[${module.name}_${module.moduleKey}]注册成功`, [
    `🐎 路由配置: ${module.routerConfigs.length}条`,
    `🐎 接口主机编码: ${Object.keys(module.apiHostConfig).length}条`,
    entries('启动器', 'APP启动器', module.launcherConfigs),
    entries('我的页面启动器', '我的页面启动器', module.launcherUserTabConfigs),
    entries('小组件', 'APP小组件', module.widgetConfigs),
    entries('首页组件', 'APP首页组件', module.homeWidgetConfigs),
    entries('Tab', 'APP的TAB', module.tabConfigs),
    `🐎 字典加载器: ${module.dictLoaders.length}个`,
  ])
}
