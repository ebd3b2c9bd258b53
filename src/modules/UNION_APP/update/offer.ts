import DOMPurify from 'dompurify'
import { currentAppInfo } from '@/common/config/editions'

const TEXT_TAGS = ['p', 'br', 'b', 'strong', 'i', 'em', 'ul', 'ol', 'li', 'h1', 'h2', 'h3', 'h4', 'div', 'span']

/** The notes come from outside into a page that holds tokens: only what formats text is left of their markup. */
export const cleanNotes = (notes = '') =>
  DOMPurify.sanitize(notes, {
    ALLOWED_TAGS: TEXT_TAGS,
    ALLOWED_ATTR: [],
    ALLOW_DATA_ATTR: false,
    ALLOW_ARIA_ATTR: false,
  })

/** A name that stays in the download folder, whatever the version is called. */
export const packageFileName = (versionName: string) =>
  `${currentAppInfo.name}${versionName.replace(/[/\\]|\.\./g, '')}.apk`

export const isWebAddress = (url: unknown): url is string => typeof url === 'string' && /^https?:\/\//i.test(url)
