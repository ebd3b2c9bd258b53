import { appConfig } from '@/common/config/appConfig'
import { blue, green } from '@/common/utils/logUtil'
import type { VersionRecord } from '@/modules/account/store'

/** The announced build where this app has to be updated; a check that fails never holds up the app. */
export async function checkAppVersion(): Promise<VersionRecord | undefined> {
  if (!appConfig.isOnlineUpdateEnabled()) return undefined
  try {
    const { AppUpdate } = await import('@/modules/account/update/appUpdate')
    const info = await AppUpdate.loadUpdateInfo()
    const needed = AppUpdate.needUpdate(info)
    console.log(needed ? green('需要更新') : blue('无需更新'))
    return needed ? info : undefined
  } catch (error) {
    console.log(error)
    return undefined
  }
}
