/*
 * Collects what modules offer into maps and lists that the rest of the app looks things up in.
 * Modules and entries are keyed by their code and a second one is refused, whereas host aliases
 * and constants may be overwritten. Registration can come in two parts: `registerRest` holds the
 * later one, and `complete` starts it once and lets every caller wait for the same promise. That
 * function has to be assigned before the first call of `complete`.
 */
import type { RouteRecordRaw } from 'vue-router'
import type {
  HomeWidgetConfig,
  LauncherConfig,
  LauncherUserTabConfig,
  ModuleConfig,
  ModuleGroup,
  PostLoginProcess,
  Registered,
  TabConfig,
  WidgetConfig,
} from '../config/module'

type InstalledModule = ModuleConfig & { moduleGroup: ModuleGroup }

/** Everything that the registered modules offer. Filled at start-up, then read for the rest of the run. */
export class ConstantRepo {
  readonly API_HOST = new Map<string, string>()
  readonly ROUTER_CONFIG: RouteRecordRaw[] = []
  readonly MODULE = new Map<string, InstalledModule>()
  readonly LAUNCHER = new Map<string, Registered<LauncherConfig>>()
  readonly LAUNCHER_USER_TAB = new Map<string, Registered<LauncherUserTabConfig>>()
  readonly WIDGET = new Map<string, Registered<WidgetConfig>>()
  readonly HOME_WIDGET = new Map<string, Registered<HomeWidgetConfig>>()
  readonly TAB = new Map<string, Registered<TabConfig>>()
  readonly DICT_LOADER: (() => Promise<string>)[] = []
  readonly GLOBAL_CONST: Record<string, unknown> = {}
  readonly PROCESS_SYNC_FUNC_AFTER_LOGIN: PostLoginProcess['run'][] = []
  readonly PROCESS_ASYNC_FUNC_AFTER_LOGIN: PostLoginProcess['run'][] = []

  /** Registers what the first screen doesn't need; start-up hands it over. */
  registerRest: () => Promise<unknown> = async () => undefined
  /**
   * Set by the first `complete()` and kept, so later calls don't register again, which would fail
   * on the first duplicate code.
   */
  private rest?: Promise<unknown>

  /** Resolves once all enabled modules are registered, and sees to it the first time it is asked. */
  complete() {
    this.rest ??= this.registerRest()
    return this.rest
  }

  registerApiHostAlias(alias: string, hostCode: string) {
    const known = this.API_HOST.get(alias)
    // Repeating the same pair is silent; only a different host code is reported. Either way the
    // last registration counts.
    if (known && known !== hostCode) {
      console.log(
        `${alias}：该接口主机编码别名之前已被注册，且其对应主机编码(${known})与本次(${hostCode})注册不同，本次注册将对其进行覆盖`,
      )
    }
    this.API_HOST.set(alias, hostCode)
  }

  registerRouterConfig(routes: RouteRecordRaw[], moduleKey: string) {
    // Routes are copied, so the module's own records stay unchanged. `moduleKey` is written last
    // and wins over one in the route's meta. Only top-level routes are stamped; vue-router merges
    // a parent's meta into that of its matched children.
    this.ROUTER_CONFIG.push(...routes.map((route) => ({ ...route, meta: { ...route.meta, moduleKey } })))
  }

  registerModule(module: InstalledModule) {
    refuseSecond(this.MODULE, module.moduleKey, '模块已存在')
    this.MODULE.set(module.moduleKey, module)
  }

  /**
   * These initialisers capture the maps as they run, so the maps must be declared above them.
   */
  registerLauncher = entryRegistration(this.LAUNCHER, '启动器已存在')
  registerLauncherUserTab = entryRegistration(this.LAUNCHER_USER_TAB, '我的页面启动器已存在')
  registerWidget = entryRegistration(this.WIDGET, '小组件已存在')
  registerHomeWidget = entryRegistration(this.HOME_WIDGET, '首页小组件已存在')
  registerTab = entryRegistration(this.TAB, 'Tab已存在')

  registerGlobalConst(constants: Record<string, unknown>) {
    // A constant of the same name from a later module silently replaces the earlier one.
    Object.assign(this.GLOBAL_CONST, constants)
  }
}

/**
 * Runs before anything is stored, so the first registration stays intact when a second is refused.
 */
function refuseSecond(known: Map<string, unknown>, code: string, reason: string) {
  if (known.has(code)) throw new Error(`注册失败，[${code}]${reason}`)
}

/**
 * Codes need to be unique only within one map: a tab and a widget may share one. The returned
 * function uses no `this`, so it can be passed around as a plain callback.
 */
function entryRegistration<Entry extends { code: string }>(entries: Map<string, Entry>, reason: string) {
  return (entry: Entry) => {
    refuseSecond(entries, entry.code, reason)
    entries.set(entry.code, entry)
  }
}

export const constantRepo = new ConstantRepo()
