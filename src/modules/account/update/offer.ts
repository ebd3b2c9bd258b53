import { currentAppInfo } from '@/common/config/editions'
import { textOf } from '@/common/utils/textOf'

/** A name that stays in the download folder, whatever the version is called. */
export const packageFileName = (versionName: unknown) =>
  `${currentAppInfo.name}${textOf(versionName).replace(/[/\\]|\.\./g, '')}.apk`

export const isWebAddress = (url: unknown): url is string => typeof url === 'string' && /^https?:\/\//i.test(url)
