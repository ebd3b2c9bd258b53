/** What an address brings as JSON text; nothing from a broken one. */
export function readRecord(text: unknown): Record<string, unknown> {
  try {
    const read = JSON.parse(String(text ?? ''))
    return read && typeof read === 'object' && !Array.isArray(read) ? read : {}
  } catch {
    return {}
  }
}
