import { appConfig } from '@/common/config/appConfig'
import { hosts } from '../module'

/** Where a file can be loaded from: the services name some by a path of their own. Nothing if there is no such place. */
export function resolveTanshuiFileUrl(fileUrl?: string | null) {
  if (!fileUrl) return null
  if (/^https?:\/\//i.test(fileUrl)) return fileUrl
  const host = appConfig.getHost(hosts.tanshuiHost)
  return host ? host + fileUrl : null
}
