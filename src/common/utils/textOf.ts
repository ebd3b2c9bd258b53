/** What a service tells as text, whatever type it comes in; nothing where it tells nothing. */
export const textOf = (value: unknown) => String(value ?? '')

/** "2026-03-04" of "2026-03-04 08:00:00" */
export const dayPart = (time: unknown) => textOf(time).slice(0, 10)
