/*
 * Calculates calendar days as yyyy-MM-dd text.
 */
import { dateFormat } from '@/common/utils/dateFormat'

const DAY = 24 * 3_600_000

export const dayOf = (time: number) => dateFormat(time, 'yyyy-MM-dd')

export const lastWeek = () => ({ from: dayOf(Date.now() - 7 * DAY), to: dayOf(Date.now()) })

/**
 * Starts from noon, so a day of 23 or 25 hours still leads to the next date.
 */
export const dayAfter = (day: string) => dayOf(Date.parse(`${day}T12:00:00`) + DAY)
