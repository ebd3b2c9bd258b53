import { currentAppInfo } from '@/common/config/editions'
import { unwrap } from '@/common/request/unwrap'
import { PermissionUtil } from '@/platform/permissions'
import { installedBuild } from '@/platform/shell'
import { updateApi, type VersionRecord } from '../api'

const FAILED = '获取更新信息失败'

/** Whether the platform service announces a newer build of this app. */
export const AppUpdate = {
  async loadUpdateInfo() {
    const info = await unwrap(updateApi.loadUpdateInfo(currentAppInfo.packageName), FAILED, { ownText: true })
    if (!info) throw new Error(FAILED)
    return info
  },

  /** An unknown installed build is left alone: neither offered an update nor blocked. */
  needUpdate({ versionCode }: VersionRecord) {
    const installed = installedBuild()
    return installed !== undefined && Number(versionCode) > installed
  },

  requestPermissions: () =>
    PermissionUtil.requestPermissions(['INTERNET', 'WRITE_EXTERNAL_STORAGE', 'READ_EXTERNAL_STORAGE']),
}
