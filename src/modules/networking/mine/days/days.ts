import { addDays, dayOf } from '@/common/utils/days'

/** From one day to another. */
export interface Days {
  start: string
  end: string
}

/** The seven days before today, of which nobody knows yet how much will have come. */
export function lastWeek(): Days {
  const today = new Date()
  return { start: dayOf(addDays(today, -7)), end: dayOf(addDays(today, -1)) }
}
