/*
 * Loads the deployment's configuration from the server or from a local cache and answers lookups
 * of modules, hosts and parameters from memory. Both sources end in `replace`, which swaps the
 * three collections together; a remote load then writes the resulting record to the cache. A
 * failed remote load throws before that point, so memory and cache keep their former content.
 * Concurrent remote loads share one promise, and `available` waits on it before deciding whether
 * another request is needed.
 */
import { type ResponseEnvelope, request } from '../request/request'
import { succeeded } from '../request/unwrap'
import { dbLocal } from '../storage/moduleDb'
import { blue, LogUtil } from '../utils/logUtil'
import { currentAppInfo } from './editions'
import { moduleHandle } from './module'
import { settings } from './settings'

/** Never registered: names the documents that hold the cached configuration and the push registration id. */
export const APP_CONFIG = moduleHandle('应用配置', 'APP_CONFIG')

const CACHE_KEY = 'appConfig'

const APP_PARAM_KEY = {
  ONLINE_UPDATE: 'enable_online_update',
  EC_COMMUNICATION: 'enable_ec_communication',
  SHARE_IMG_URL: 'share_img_url',
}
/**
 * Compared exactly: a missing parameter or any other value, such as '01', counts as off.
 */
const ON = '00'

type Texts = Record<string, string>

/** The configuration as it is cached, and as other screens read it there. */
export interface AppConfigRecord {
  /**
   * The first four fields are written for readers of the cache. They aren't taken back from it,
   * since the running edition and the settings decide them.
   */
  name: string
  packageName: string
  env: string
  skyGateHost: string
  apiHostConfig: Texts
  moduleKeyList: string[]
  params: Texts
}

/**
 * Any of the lists may be absent or null; `fetchConfig` turns that into an empty collection.
 */
interface RemoteConfig {
  appConfigList?: { code: string; value: string }[] | null
  moduleKeyList?: string[] | null
  appModuleConfigList?: { type: string; code: string; value: string }[] | null
}

/** What the configuration server says of this deployment: enabled modules, service addresses, parameters. */
export class AppConfig {
  apiHostConfig: Texts = {}
  moduleKeyList: string[] = []
  params: Texts = {}
  /**
   * The remote load now running, or undefined when there is none.
   */
  private loading?: Promise<AppConfig>

  get packageName() {
    return currentAppInfo.packageName
  }

  /**
   * Built anew at each read, so identity and gate host are current; the three collections are the
   * live ones, not copies.
   */
  get record(): AppConfigRecord {
    const { name, packageName, env } = currentAppInfo
    const { apiHostConfig, moduleKeyList, params } = this
    return { name, packageName, env, skyGateHost: settings.skyGateHost, apiHostConfig, moduleKeyList, params }
  }

  hasModule(moduleKey: string) {
    return this.moduleKeyList.includes(moduleKey)
  }

  getHost(hostCode: string): string | undefined {
    return this.apiHostConfig[hostCode]
  }

  isOnlineUpdateEnabled() {
    return this.params[APP_PARAM_KEY.ONLINE_UPDATE] === ON
  }

  isEcCommunicationEnabled() {
    return this.params[APP_PARAM_KEY.EC_COMMUNICATION] === ON
  }

  getShareImgUrl() {
    return this.params[APP_PARAM_KEY.SHARE_IMG_URL]
  }

  /**
   * Without `force` a cached record is taken whatever its age, and no request is made. `quiet`
   * matters only when the server is asked.
   */
  async loadConfig(force = false, quiet = false) {
    if (force) {
      console.log(blue('🔪 强制从远程加载该应用配置'))
      return this.loadConfigFromRemote(quiet)
    }
    if (this.loadConfigFromCache()) return this
    console.log(blue('😭 缓存未找到应用配置，从远程加载'))
    return this.loadConfigFromRemote(quiet)
  }

  /** Resolves once service addresses can be looked up: waits for a running load and makes up for a failed one. */
  async available(quiet = false) {
    // The failure is swallowed here because the next line makes up for it: a failed first load
    // leaves no hosts, which starts a new request.
    await this.loading?.catch(() => undefined)
    // An empty host map is the sign that nothing was loaded. A configuration that truly has no
    // hosts is therefore requested again at each call.
    if (!Object.keys(this.apiHostConfig).length) await this.loadConfigFromRemote(quiet)
  }

  /** Takes over the cached configuration; answers whether there was one. */
  loadConfigFromCache() {
    const cached = dbLocal(APP_CONFIG).dbGet<AppConfigRecord>(CACHE_KEY)
    if (!cached) return false
    this.replace(cached, '缓存')
    return true
  }

  /**
   * Leaves the cache document alone, so a later `loadConfig()` without force brings the cached
   * values back.
   */
  clear() {
    this.apiHostConfig = {}
    this.moduleKeyList = []
    this.params = {}
  }

  private loadConfigFromRemote(quiet = false) {
    // A caller who arrives during a load joins it, and the first caller's `quiet` holds for both.
    // Resetting the field in `finally` lets a later call try again after a failure too.
    this.loading ??= this.fetchConfig(quiet).finally(() => {
      this.loading = undefined
    })
    return this.loading
  }

  private async fetchConfig(quiet: boolean): Promise<AppConfig> {
    const { packageName, env } = currentAppInfo
    // `anon` sends no Authorization header, and `keepSession` keeps a 401 from logging the user
    // out: a configuration that can't be had says nothing about the login.
    const { data: answer } = await request<ResponseEnvelope<RemoteConfig | null>>({
      url: `${settings.skyGateHost}/demo/app/info/loadConfig/${packageName}/${env}`,
      method: 'get',
      anon: true,
      keepSession: true,
      doLoading: !quiet,
      silent: quiet,
    })
    // Must come before `replace`, so that a refusal or an empty answer changes nothing.
    if (!succeeded(answer) || !answer.data) throw new Error('加载应用配置失败')
    const { appConfigList, moduleKeyList, appModuleConfigList } = answer.data
    // Entries of other types, and those without a code or a value, are dropped, so a host that is
    // found is never blank. Where a code occurs twice, the later entry wins.
    const hosts = (appModuleConfigList ?? []).filter(({ type, code, value }) => type === 'api_host' && code && value)
    this.replace(
      {
        apiHostConfig: Object.fromEntries(hosts.map(({ code, value }) => [code, value])),
        params: Object.fromEntries((appConfigList ?? []).map(({ code, value }) => [code, value])),
        moduleKeyList: moduleKeyList ?? [],
      },
      '远程',
    )
    // Has to follow `replace`, because `record` reads the fields that it has just set.
    dbLocal(APP_CONFIG).dbSet(CACHE_KEY, this.record)
    return this
  }

  private replace(
    { apiHostConfig, moduleKeyList, params }: Pick<AppConfigRecord, 'apiHostConfig' | 'moduleKeyList' | 'params'>,
    source: '远程' | '缓存',
  ) {
    // Only these three names are picked out, so a cached record can't bring in its old name,
    // package or environment. Assigning whole collections, not merging, removes entries that are
    // gone.
    Object.assign(this, { apiHostConfig, moduleKeyList, params })
    const list = (texts: Texts) => Object.entries(texts).map(([code, value]) => `${code} - ${value}`)
    LogUtil.groupCollapsedLog(`🎉 已从[${source}]加载应用配置`, [
      '应用配置：',
      list(params),
      '模块列表：',
      moduleKeyList.join(','),
      '接口主机：',
      list(apiHostConfig),
    ])
  }
}

export const appConfig = new AppConfig()
