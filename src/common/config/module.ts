import type { Component } from 'vue'
import type { RouteRecordRaw } from 'vue-router'
import { type DictLoader, getDict, getDictLabel } from './dictionary'
import type { EditionKey } from './editions'

/** A screen's code comes when it is first needed. */
export type ScreenLoader = () => Promise<Component>

/** A bundle of modules; without a package id it belongs to every edition. */
export interface ModuleGroup {
  name: string
  packageName: string
}

/** Who a module is: names its documents and dictionaries, and may be imported by every other module. */
export function moduleHandle(name: string, moduleKey: string) {
  const handle = {
    name,
    moduleKey,
    getDict: (dictKey: string) => getDict(handle, dictKey),
    getDictLabel: (dictKey: string, id: string | number | undefined) => getDictLabel(handle, dictKey, id),
  }
  return handle
}

export type ModuleHandle = ReturnType<typeof moduleHandle>

interface EntryConfig {
  /** The entry's group: a grid, a page section, a widget host. */
  groupCode?: string
  code: string
  name: string
  /** The place among its siblings, lower first; the "my" page keeps the order of registration instead. */
  order: number
  permissionCheckerFunc?: () => boolean
  /** Offered by this edition alone. */
  edition?: EditionKey
}

/**
 * A launcher of a home grid. In a mine's home `name`, `order` and `groupCode` have no effect: a service tells them there.
 */
export interface LauncherConfig extends EntryConfig {
  routerName?: string
  routerPath?: string
  icon?: string
}

export const GROUP = { group1: 'group1', group2: 'group2', group3: 'group3', group4: 'group4' } as const

/** A row of the "my" page; opens its route, or else runs `clickFunc`. */
export interface LauncherUserTabConfig extends EntryConfig {
  groupCode: keyof typeof GROUP
  routerName?: string
  routerPath?: string
  clickFunc?: () => void
  /** A function where the text comes from a setting, which is read after the module's code. */
  rightText?: string | (() => string)
  icon?: string
  imgIcon?: string
}

export interface WidgetConfig extends EntryConfig {
  component: ScreenLoader
}

export type HomeWidgetConfig = WidgetConfig

/** A tab of the main screen. */
export interface TabConfig extends EntryConfig {
  activeIcon: string
  inactiveIcon: string
  component: ScreenLoader
  /** Answers with the badge's count; an empty answer removes the badge. */
  fetchBadgeCountPromiseFunc?: () => Promise<number | undefined>
}

/** An entry as registered: its module and bundle are known. */
export type Registered<Entry> = Entry & { moduleKey: string; moduleGroup: ModuleGroup }

export interface PostLoginProcess {
  run: () => Promise<unknown> | undefined
  edition?: EditionKey
}

/** Everything a module offers, in one record. */
export interface ModuleConfig extends ModuleHandle {
  /** Enabled whatever the remote configuration says. */
  required: boolean
  routerConfigs: RouteRecordRaw[]
  /** Host alias to host code; the remote configuration turns a code into a base URL. */
  apiHostConfig: Record<string, string>
  launcherConfigs: LauncherConfig[]
  launcherUserTabConfigs: LauncherUserTabConfig[]
  widgetConfigs: WidgetConfig[]
  homeWidgetConfigs: HomeWidgetConfig[]
  tabConfigs: TabConfig[]
  dictLoaders: DictLoader[]
  /** After a login, one after another: a failure ends the login. */
  processSyncAfterLogin: PostLoginProcess[]
  /** After a login, all together: nothing waits for them. */
  processAsyncAfterLogin: PostLoginProcess[]
  constantData: Record<string, unknown>
}

export function defineModule(
  handle: ModuleHandle,
  offers: Partial<Omit<ModuleConfig, keyof ModuleHandle>>,
): ModuleConfig {
  return {
    required: false,
    routerConfigs: [],
    apiHostConfig: {},
    launcherConfigs: [],
    launcherUserTabConfigs: [],
    widgetConfigs: [],
    homeWidgetConfigs: [],
    tabConfigs: [],
    dictLoaders: [],
    processSyncAfterLogin: [],
    processAsyncAfterLogin: [],
    constantData: {},
    ...offers,
    ...handle,
  }
}
