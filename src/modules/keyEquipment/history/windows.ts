import { dateFormat } from '@/common/utils/dateFormat'
import type { Span } from './WindowBar.vue'

const MINUTE = 60_000
const DAY = 86_400_000

const spanOf = (start: number, end: number): Span => ({
  start: dateFormat(start, 'yyyy-MM-dd hh:mm'),
  end: dateFormat(end, 'yyyy-MM-dd hh:mm'),
})

export const lastHalfHour = (now = Date.now()) => spanOf(now - 30 * MINUTE, now)

/** Alarms are kept by the month: none of another one can be chosen. */
export function monthOf(now = Date.now()) {
  const day = new Date(now)
  const [year, month] = [day.getFullYear(), day.getMonth()]
  return { first: new Date(year, month, 1), last: new Date(year, month + 1, 0, 23, 59) }
}

export const lastWeekIn = ({ first }: ReturnType<typeof monthOf>, now = Date.now()) =>
  spanOf(Math.max(now - 7 * DAY, Number(first)), now)

/** The names and the format in which the service expects a span of time. */
export const toSeconds = ({ start, end }: Span) => ({ starttime: `${start}:00`, endtime: `${end}:00` })
