/** Services write a moment as "2026-03-04 08:00:00", in other forms that a browser reads, or in milliseconds. */
export const momentOf = (value: string | number) =>
  new Date(typeof value === 'string' ? value.replace(' ', 'T') : value)
