import { dayOf } from '@/common/utils/days'

/** The first and the last day, both included. */
export interface Days {
  start: string
  end: string
}

export function monthAround(moment: Date): Days {
  const [year, month] = [moment.getFullYear(), moment.getMonth()]
  return { start: dayOf(new Date(year, month, 1)), end: dayOf(new Date(year, month + 1, 0)) }
}
