import DOMPurify from 'dompurify'

const TEXT_TAGS = ['p', 'br', 'b', 'strong', 'i', 'em', 'ul', 'ol', 'li', 'h1', 'h2', 'h3', 'h4', 'div', 'span']

const attribute = /[\s/]+[\w:.@-]+(?:\s*=\s*(?:"[^"]*"|'[^']*'|[^\s"'<>][^\s<>]*(?=[\s>])))?/.source
/** Each "<", with the whole tag that it may begin and the name of that. */
const OPENINGS = new RegExp(`<(?:!--|/?([a-z][\\w:-]*)(?:${attribute})*[\\s/]*>)?`, 'gi')

/** What a parser knows beyond the elements of a page's own. */
const FOREIGN_TAGS = ['svg', 'math', 'image']

/** By its form alone, "x<y>z" holds a tag as well. */
const isTagName = (name: string) =>
  name.includes(':') ||
  FOREIGN_TAGS.includes(name.toLowerCase()) ||
  !(document.createElement(name) instanceof HTMLUnknownElement)

/** A browser takes any "<" before a letter for markup: of a typed "x<y" only the x would be left. */
export const escapeSigns = (text: string) =>
  text.replace(OPENINGS, (found, name?: string) =>
    found === '<' || (name && !isTagName(name)) ? `&lt;${found.slice(1)}` : found,
  )

/** Rich text comes from outside into a page that holds tokens: only what formats text is left of its markup. */
export const cleanHtml = (text?: string | null) =>
  DOMPurify.sanitize(escapeSigns(String(text ?? '')), {
    ALLOWED_TAGS: TEXT_TAGS,
    ALLOWED_ATTR: [],
    ALLOW_DATA_ATTR: false,
    ALLOW_ARIA_ATTR: false,
  })
