import { dateFormat } from './dateFormat'

const MILLISECONDS = /^\d{12,}$/

/**
 * Services write a moment as "2026-03-04 08:00:00", in other forms that a browser reads, or in milliseconds, even those
 * as text.
 */
export const momentOf = (value: string | number) =>
  new Date(
    typeof value === 'string' && !MILLISECONDS.test(value) ? value.replace(/^(\d+-\d\d-\d\d) /, '$1T') : Number(value),
  )

/** A moment as a service tells it, written by a pattern; nothing where it tells none. */
export function writtenMoment(value: string | number | null | undefined, pattern: string) {
  const moment = momentOf(value ?? '')
  return (value ?? '') === '' || Number.isNaN(Number(moment)) ? '' : dateFormat(moment, pattern)
}

export const dayIn = (value: string | number | null | undefined) => writtenMoment(value, 'yyyy-MM-dd')
