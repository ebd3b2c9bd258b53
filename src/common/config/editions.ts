export interface AppInfo {
  /** The installed app's package id; names the storage documents and the remote configuration to load. */
  packageName: string
  name: string
  version: string
  env: 'LOCAL' | 'CLOUD'
  /** Without it the debugging console is offered. */
  release: boolean
}

/** One code base runs as three editions, which differ in this record alone. */
export const AppInfoRepo = {
  center: { packageName: 'com.vornix.strataweb.ting', name: '青鸮', version: '2.5.1', env: 'LOCAL', release: false },
  mine: { packageName: 'com.vornix.strataweb.ent', name: '石鸮', version: '2.3.0', env: 'CLOUD', release: true },
  tsz: { packageName: 'com.vornix.strataweb.tsz', name: '赤鸮', version: '2.4.3', env: 'LOCAL', release: false },
} as const satisfies Record<string, AppInfo>

export type EditionKey = keyof typeof AppInfoRepo

/** The running edition: start-up chooses it, from then on it is fixed. */
export let currentAppInfo: AppInfo = AppInfoRepo.mine

export function runAs(edition: EditionKey) {
  currentAppInfo = AppInfoRepo[edition]
}

export const isEdition = (edition: EditionKey) => currentAppInfo.packageName === AppInfoRepo[edition].packageName
