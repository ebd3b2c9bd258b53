/** A figure that may come as text; nothing where it is missing, which must never read 0. */
export function figureOf(value: unknown) {
  const text = String(value ?? '').trim()
  const figure = text ? Number(text) : Number.NaN
  return Number.isFinite(figure) ? figure : undefined
}
