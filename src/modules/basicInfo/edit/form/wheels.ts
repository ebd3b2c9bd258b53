import { textOf } from '@/common/utils/textOf'
import type { FieldType } from './fields'

/** Ten years around this one. For an older report the wheel begins at the report's year. */
function years(stored: unknown) {
  const now = new Date().getFullYear()
  const first = Math.min(Number(textOf(stored)) || now, now - 5)
  return { minDate: new Date(first, 0, 1), maxDate: new Date(now + 4, 11, 31) }
}

/** The attributes of a date field. Undefined for a field that isn't one. */
export function wheelsOf(type: FieldType, stored: unknown) {
  if (type === 'DATETIME') return { precision: 'second' } as const
  if (type === 'DATE') return { precision: 'day' } as const
  if (type === 'YEAR_MONTH') return { precision: 'month' } as const
  if (type === 'YEAR') return { precision: 'year', ...years(stored) } as const
}
