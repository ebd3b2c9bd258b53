import DOMPurify from 'dompurify'

const TEXT_TAGS = ['p', 'br', 'b', 'strong', 'i', 'em', 'ul', 'ol', 'li', 'h1', 'h2', 'h3', 'h4', 'div', 'span']

/** Rich text comes from outside into a page that holds tokens: only what formats text is left of its markup. */
export const cleanHtml = (text = '') =>
  DOMPurify.sanitize(text, {
    ALLOWED_TAGS: TEXT_TAGS,
    ALLOWED_ATTR: [],
    ALLOW_DATA_ATTR: false,
    ALLOW_ARIA_ATTR: false,
  })
