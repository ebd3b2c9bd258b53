import { addDays, dayOf } from '@/common/utils/days'

export interface Days {
  start: string
  end: string
}

/** The seven days before today. Today's data are still arriving. */
export function lastWeek(): Days {
  const today = new Date()
  return { start: dayOf(addDays(today, -7)), end: dayOf(addDays(today, -1)) }
}
