const signs: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;', "'": '&#39;' }

/** The map and its plugins take every text for markup. All that is not called html goes through here. */
export const escapeText = (text: unknown) => String(text ?? '').replace(/[&<>"']/g, (sign) => signs[sign] ?? sign)
