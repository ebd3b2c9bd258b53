const MISSING = '---'
const isMissing = (value: unknown) => String(value ?? '').trim() === ''

/** What a service tells. Nobody enters a length or a count of 0: it stands for what is missing. */
export const written = (value: unknown) => (isMissing(value) || Number(value) === 0 ? MISSING : String(value))

/** A hole may be level, and a roadway go due north. */
export const writtenAngle = (value: unknown) => (isMissing(value) ? MISSING : String(value))
