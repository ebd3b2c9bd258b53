const MILLISECONDS = /^\d{12,}$/

/**
 * Services write a moment as "2026-03-04 08:00:00", in other forms that a browser reads, or in milliseconds, even those
 * as text.
 */
export const momentOf = (value: string | number) =>
  new Date(typeof value === 'string' && !MILLISECONDS.test(value) ? value.replace(' ', 'T') : Number(value))
