/** Services tell the time of China, eight hours ahead of UTC, wherever this server runs. */
const AHEAD = 8 * 3_600_000

const beijing = (moment: Date | number) => new Date(Number(moment) + AHEAD)

/** "2026-03-04 08:00:00", as the services write a moment. */
export const timeText = (moment: Date | number) => beijing(moment).toISOString().slice(0, 19).replace('T', ' ')

/** The moment that such a text stands for, with or without its seconds. */
export const atBeijing = (text: string) => Date.parse(`${text.replace(' ', 'T')}+08:00`)

/** "2026-03-04" */
export const dayText = (moment: Date | number) => timeText(moment).slice(0, 10)

export const hourOf = (moment: Date | number) => beijing(moment).getUTCHours()
export const monthOf = (moment: Date | number) => beijing(moment).getUTCMonth() + 1

/** Days and months are text everywhere. The day before "2026-03-01" is "2026-02-28". */
export const daysBefore = (day: string, days: number) => dayText(Date.parse(day) - days * 86_400_000)

/** Every day of a month. */
export const daysOf = (month: string) =>
  Array.from({ length: 31 }, (_, index) => daysBefore(`${month}-01`, -index)).filter((day) => day.startsWith(month))

export function monthsBefore(month: string, months: number) {
  const [year = 0, number = 1] = month.split('-').map(Number)
  return dayText(Date.UTC(year, number - 1 - months)).slice(0, 7)
}
