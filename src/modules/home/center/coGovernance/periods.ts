import { dateFormat } from '@/common/utils/dateFormat'
import { addDays, dayOf } from '@/common/utils/days'

interface ReportType {
  code: string
  name: string
  format: string
  /** The last day of the latest period that can be shown. */
  latest: (today: Date) => Date
  /** The end of the period that is `by` periods later. */
  step: (end: Date, by: number) => Date
  days: (end: Date) => [first: Date, last: Date]
}

export const reportTypes = [
  {
    code: '1',
    name: '日报',
    format: 'yyyy-MM-dd',
    latest: (today) => addDays(today, -1),
    step: addDays,
    days: (end) => [end, end],
  },
  {
    code: '2',
    name: '周报',
    format: 'yyyy-MM-dd',
    // A week ends on its Sunday.
    latest: (today) => addDays(today, -today.getDay()),
    step: (end, by) => addDays(end, 7 * by),
    days: (end) => [addDays(end, -6), end],
  },
  {
    code: '3',
    name: '月报',
    format: 'yyyy-MM',
    latest: (today) => new Date(today.getFullYear(), today.getMonth(), 1),
    step: (end, by) => new Date(end.getFullYear(), end.getMonth() + by, 1),
    days: (end) => [new Date(end.getFullYear(), end.getMonth(), 1), new Date(end.getFullYear(), end.getMonth() + 1, 0)],
  },
  {
    code: '4',
    name: '年报',
    format: 'yyyy',
    latest: (today) => new Date(today.getFullYear(), 0, 1),
    step: (end, by) => new Date(end.getFullYear() + by, 0, 1),
    days: (end) => [new Date(end.getFullYear(), 0, 1), new Date(end.getFullYear(), 11, 31)],
  },
] satisfies ReportType[]

/** A period, as the screen shows it and as the services ask for it. */
export interface Period {
  type: string
  end: Date
  /** The first day of a week. For other types the same as `endText`. */
  startText: string
  /** The day, the last day of the week, the month or the year. */
  endText: string
  firstDay: string
  lastDay: string
  /** No later period can be shown. */
  isLatest: boolean
}

const typeOf = (code: string) => reportTypes.find((type) => type.code === code) as ReportType

function periodUntil(code: string, end: Date): Period {
  const { format, latest, days } = typeOf(code)
  const [firstDay, lastDay] = days(end).map(dayOf) as [string, string]
  const endText = dateFormat(end, format)
  return {
    type: code,
    end,
    startText: code === '2' ? firstDay : endText,
    endText,
    firstDay,
    lastDay,
    isLatest: end >= latest(new Date()),
  }
}

export const latestPeriod = (code: string) => periodUntil(code, typeOf(code).latest(new Date()))

export const movePeriod = ({ type, end }: Period, by: number) => periodUntil(type, typeOf(type).step(end, by))
