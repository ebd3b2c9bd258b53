import { dateFormat } from './dateFormat'

/** The day of a moment as the services write it: "2026-03-04". */
export const dayOf = (moment: Date | number) => dateFormat(moment, 'yyyy-MM-dd')

/** By the calendar, which a day of 24 hours would leave where clocks are changed. */
export const addDays = (date: Date, days: number) =>
  new Date(date.getFullYear(), date.getMonth(), date.getDate() + days)

/** The day after a written one. */
export const dayAfter = (day: string) => dayOf(addDays(new Date(`${day}T00:00:00`), 1))

/** From so many days ago until today. */
export const lastDays = (days: number) => ({ from: dayOf(addDays(new Date(), -days)), to: dayOf(Date.now()) })
