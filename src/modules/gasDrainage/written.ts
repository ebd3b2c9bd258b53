import { shortFigure } from '@/common/utils/shortFigure'

const MISSING = '---'
const isMissing = (value: unknown) => String(value ?? '').trim() === ''

/** What a service tells. Nobody enters a length or a count of 0: it stands for what is missing. */
export const written = (value: unknown) => (isMissing(value) || Number(value) === 0 ? MISSING : String(value))

/** A figure that may have been divided. */
export const writtenFigure = (value: unknown) => (written(value) === MISSING ? MISSING : shortFigure(value))

/** For angles, which may be 0: a hole may be level, and a roadway may go due north. */
export const writtenOrZero = (value: unknown, missing = MISSING) => (isMissing(value) ? missing : shortFigure(value))
