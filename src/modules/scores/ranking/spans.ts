import { dateFormat } from '@/common/utils/dateFormat'
import { addDays, dayOf } from '@/common/utils/days'
import type { RankQuery } from './api'

/** The days that are summed up, with the last one. */
export interface Span {
  start: Date
  end: Date
}
export type SpanKind = 'day' | 'week' | 'month' | 'year'

export const FIRST_YEAR = 2020
const WEEK = 7

const midnight = (moment: Date) => addDays(moment, 0)
const mondayOf = (moment: Date) => addDays(moment, -((moment.getDay() + 6) % WEEK))
export const weekFrom = (monday: Date): Span => ({ start: monday, end: addDays(monday, WEEK - 1) })
export const monthOf = (moment: Date, later = 0): Span => ({
  start: new Date(moment.getFullYear(), moment.getMonth() + later, 1),
  end: new Date(moment.getFullYear(), moment.getMonth() + later + 1, 0),
})
export const dayAlone = (day: Date): Span => ({ start: midnight(day), end: midnight(day) })

interface SpanRules {
  /** The first choice. The year has none: it takes the year of the days that were shown before. */
  first?: () => Span
  step: (span: Span, by: 1 | -1) => Span
  /** The text when there is nothing later to show. */
  refusal: string
}
const now = () => new Date()

export const spanRules: Record<SpanKind, SpanRules> = {
  day: {
    first: () => dayAlone(addDays(now(), -1)),
    step: ({ start }, by) => dayAlone(addDays(start, by)),
    refusal: '超出当前时间范围',
  },
  week: {
    first: () => weekFrom(mondayOf(now())),
    step: ({ start }, by) => weekFrom(addDays(start, WEEK * by)),
    refusal: '当前周',
  },
  month: { first: () => monthOf(now()), step: ({ start }, by) => monthOf(start, by), refusal: '当前月' },
  year: { step: (span) => span, refusal: '' },
}

/** Whether its last day isn't over yet. */
export const isAhead = ({ end }: Span) => end >= midnight(now())

const written = (day: Date) => dateFormat(day, 'yyyy年MM月dd日')
export function spanText(kind: SpanKind, { start, end }: Span) {
  if (kind === 'year') return `${start.getFullYear()}年`
  return kind === 'day' ? written(start) : `${written(start)}至${written(end)}`
}

export const rankQuery = (kind: SpanKind, { start, end }: Span): RankQuery =>
  kind === 'year'
    ? { searchType: 'year', startDate: String(start.getFullYear()), endDate: '' }
    : { searchType: 'day', startDate: dayOf(start), endDate: dayOf(end) }

export interface Week {
  number: number
  monday: Date
  text: string
}

/** The weeks of a year. The first one is that with 4 January, and may begin in December. */
export function weeksOf(year: number): Week[] {
  const first = mondayOf(new Date(year, 0, 4))
  const next = mondayOf(new Date(year + 1, 0, 4))
  const count = Math.round((Number(next) - Number(first)) / (WEEK * 86_400_000))
  return Array.from({ length: count }, (_, place) => {
    const { start, end } = weekFrom(addDays(first, WEEK * place))
    const days = [start, end].map((day) => dateFormat(day, 'MM/dd')).join('-')
    return { number: place + 1, monday: start, text: `第${place + 1}周(${days})` }
  })
}

/** The number of the last week that has begun. On the first days of January perhaps none has: then it is 1. */
export const newestOf = (weeks: Week[]) => weeks.filter(({ monday }) => monday <= now()).length || 1
