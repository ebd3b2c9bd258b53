import { shortText } from '@/common/utils/shortFigure'

/** What a service tells, with its unit; "--" where it tells nothing. */
export const written = (value: unknown, unit = '') => ((value ?? '') === '' ? '--' : `${value}${unit}`)

export const writtenFigure = (value: unknown, unit?: string) => written(shortText(value), unit)
