import { dateFormat } from './dateFormat'

/** The day of a moment as the services write it: "2026-03-04". */
export const dayOf = (moment: Date | number) => dateFormat(moment, 'yyyy-MM-dd')

/** By the calendar, which a day of 24 hours would leave where clocks are changed. */
export const addDays = (date: Date, days: number) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + days)

/** The day after a written one. */
export const dayAfter = (day: string) => shifted(day, 1)

/** The day ("2026-03-04") or month ("2026-03") so many later, or before with a negative number. */
export function shifted(written: string, by: number) {
  const [year = 0, month = 1, day] = written.split('-').map(Number)
  return day === undefined
    ? dateFormat(new Date(year, month - 1 + by), 'yyyy-MM')
    : dayOf(new Date(year, month - 1, day + by))
}

/** From so many days ago until today. */
export const lastDays = (days: number) => ({ from: dayOf(addDays(new Date(), -days)), to: dayOf(Date.now()) })
