import { currentAppInfo } from '@/common/config/editions'

/** A name that stays in the download folder, whatever the version is called. */
export const packageFileName = (versionName: string) =>
  `${currentAppInfo.name}${versionName.replace(/[/\\]|\.\./g, '')}.apk`

export const isWebAddress = (url: unknown): url is string => typeof url === 'string' && /^https?:\/\//i.test(url)
