/** What a service tells, with its unit; "--" where it tells nothing. */
export const written = (value: unknown, unit = '') => ((value ?? '') === '' ? '--' : `${value}${unit}`)
