/** China's mines all live by one clock, eight hours ahead, wherever this server runs. */
const AHEAD = 8 * 3_600_000

const beijing = (moment: Date | number) => new Date(Number(moment) + AHEAD)

/** "2026-03-04 08:00:00", as the services write a moment. */
export const timeText = (moment: Date | number) => beijing(moment).toISOString().slice(0, 19).replace('T', ' ')

/** "2026-03-04" */
export const dayText = (moment: Date | number) => timeText(moment).slice(0, 10)

export const hourOf = (moment: Date | number) => beijing(moment).getUTCHours()
export const monthOf = (moment: Date | number) => beijing(moment).getUTCMonth() + 1
