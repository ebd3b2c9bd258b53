import DOMPurify from 'dompurify'

const TAGS = [
  ...['style', 'div', 'span', 'p', 'br', 'hr', 'center', 'h1', 'h2', 'h3', 'h4', 'h5', 'h6', 'ul', 'ol', 'li'],
  ...['b', 'strong', 'i', 'em', 'u', 's', 'sub', 'sup', 'small', 'font', 'img'],
  // Dropped, these would run the figures together that they hold.
  ...['pre', 'blockquote', 'section', 'dl', 'dt', 'dd'],
  ...['table', 'caption', 'colgroup', 'col', 'thead', 'tbody', 'tfoot', 'tr', 'th', 'td'],
]
const ATTRIBUTES = [
  ...['id', 'class', 'style', 'align', 'valign', 'width', 'height', 'color', 'bgcolor', 'face', 'size'],
  ...['src', 'alt', 'colspan', 'rowspan', 'border', 'cellpadding', 'cellspacing', 'nowrap'],
]

/** Takes away what a style would load. Its escapes go first, since they could spell that in another way. */
export const cleanStyle = (style: string) =>
  style
    .replace(/\\/g, '')
    .replace(/@import/gi, '@none')
    .replace(/\b(?:url|src|image|image-set)(?=\()/gi, 'none')

/** What a notice looks like, without anything that runs, leads away or sends: it comes from outside into this page. */
export function cleanNotice(html: string) {
  const cleaned = DOMPurify.sanitize(html, {
    ALLOWED_TAGS: TAGS,
    ALLOWED_ATTR: ATTRIBUTES,
    ALLOW_DATA_ATTR: false,
    ALLOW_ARIA_ATTR: false,
    // Keeps a style that comes before everything else, or in the head of a whole page.
    FORCE_BODY: true,
    // Keeps a style with "<!--" around it, as office programs write them. Only as text could that turn into other markup.
    SAFE_FOR_XML: false,
    RETURN_DOM_FRAGMENT: true,
  })
  const notice = cleaned ?? new DocumentFragment()
  for (const sheet of notice.querySelectorAll('style')) sheet.textContent = cleanStyle(sheet.textContent)
  for (const element of notice.querySelectorAll('[style]'))
    element.setAttribute('style', cleanStyle(element.getAttribute('style') ?? ''))
  return notice
}
