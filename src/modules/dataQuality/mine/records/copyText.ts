/** Puts a text on the clipboard, also where the app came over plain http, whose pages have no `navigator.clipboard`. */
export function copyText(text: string) {
  const field = document.createElement('textarea')
  field.value = text
  // No keyboard rises for it, and the page stays where it is.
  field.readOnly = true
  field.style.cssText = 'position: fixed; top: 0; opacity: 0'
  document.body.append(field)
  field.select()
  const isCopied = document.execCommand('copy')
  field.remove()
  if (!isCopied) throw new Error('复制失败')
}
