import { textOf } from '@/common/utils/textOf'
import type { FieldType } from './fields'

/** From the oldest mines to the longest licences: by themselves, the wheels of a date know ten years each way. */
const AGES = { minDate: new Date(1900, 0, 1), maxDate: new Date(2099, 11, 31) }

/** Ten years around this one; a report of long ago keeps its year. */
function years(stored: unknown) {
  const now = new Date().getFullYear()
  const first = Math.min(Number(textOf(stored)) || now, now - 5)
  return { minDate: new Date(first, 0, 1), maxDate: new Date(now + 4, 11, 31) }
}

/** What a date field lets its user turn; nothing for other fields. */
export function wheelsOf(type: FieldType, stored: unknown) {
  if (type === 'DATETIME') return { withTime: true, ...AGES }
  if (type === 'DATE') return AGES
  if (type === 'TIME') return { clock: true }
  if (type === 'YEAR_MONTH') return { month: true, ...AGES }
  if (type === 'YEAR') return { year: true, ...years(stored) }
}
