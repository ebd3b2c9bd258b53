import { appConfig } from '../config/appConfig'

/** Whether a service names a file by a path of its own; nothing for a file that lies nowhere. */
export const isRelativeUrl = (url?: string | null) => (url ? !/^https?:\/\//i.test(url) : undefined)

/** Where a service's file can be loaded from; null if there is no such place. */
export function fileUrlAt(hostCode: string, url?: string | null) {
  if (!isRelativeUrl(url)) return url || null
  const host = appConfig.getHost(hostCode)
  return host ? host + url : null
}
