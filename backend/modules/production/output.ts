/*
 * Works out how much coal a mine brings up by hour, day, month and year. Everything starts from
 * hoursOf, which derives a day's tons from the faces at work; minedOn cuts that off at the
 * present, and months and years are sums of it. As nothing is stored, the same day gives the same
 * figures as long as the faces stay the same.
 */
import { atBeijing, daysOf, hourOf } from '../../clock'
import { mineFor, ok, refuse, type ServiceTable } from '../../service'
import { workfacesOf } from '../../underground'
import type { Mine, World } from '../../world'

/** Tons that a mine may bring up in a year. */
const CAPACITY = 450_000
const HOURS = 24
/**
 * The seven factors average exactly 1, so a full round of days keeps the usual output.
 */
const SHARES = [0.97, 1, 1.02, 0.99, 1.03, 0.98, 1.01]

/** Tons, a bit more or less from day to day, and spread over its hours without a rest. */
function hoursOf(world: World, mine: Mine, day: string) {
  const usual = workfacesOf(world, mine)
    .filter(({ atWork }) => atWork)
    .reduce((total, { output }) => total + output, 0)
  // The number of days since 1970 picks the factor, so it changes daily and repeats after seven
  // days.
  const share = SHARES[Math.floor(Date.parse(day) / 86_400_000) % SHARES.length] ?? 1
  const total = Math.round(usual * share)
  const least = Math.floor(total / HOURS)
  // The first hours take one ton more until the remainder is used up, so the sum is exact: 1000
  // tons give 16 hours of 42 and 8 of 41.
  return Array.from({ length: HOURS }, (_, hour) => least + Number(hour < total - HOURS * least))
}
const sum = (figures: number[]) => figures.reduce((total, figure) => total + figure, 0)

export function outputServices(world: World): ServiceTable {
  /** Hour by hour, up to now. */
  const minedOn = (mine: Mine, day: string) => {
    if (day > world.today()) return []
    const hours = hoursOf(world, mine, day)
    // Today holds just the hours before the current one; past days hold all 24.
    return day === world.today() ? hours.slice(0, hourOf(world.now())) : hours
  }
  // Days ahead have no hours and sum to 0.
  const inMonth = (mine: Mine, month: string) => daysOf(month).map((day) => sum(minedOn(mine, day)))
  const months = (year: string) =>
    Array.from({ length: 12 }, (_, index) => `${year}-${String(index + 1).padStart(2, '0')}`)

  // Keyed by the type in the query: hours of a day, days of a month, months of a year. Zeros are
  // filtered out of the last two, which removes the time still ahead.
  const barsOf: Record<string, (mine: Mine, time: string) => number[]> = {
    0: (mine, time) => minedOn(mine, time.slice(0, 10)),
    1: (mine, time) => inMonth(mine, time.slice(0, 7)).filter(Boolean),
    2: (mine, time) =>
      months(time.slice(0, 4))
        .map((month) => sum(inMonth(mine, month)))
        .filter(Boolean),
  }

  return {
    'GET /stoneowl-app/omTMineOutputReal/getOMTMineOutputReal': (call) => {
      const mine = mineFor(call)
      if (!mine) return refuse('没有找到该煤矿')
      const [today, year] = [world.today(), world.today().slice(0, 4)]
      const day = sum(minedOn(mine, today))
      const month = sum(inMonth(mine, today.slice(0, 7)))
      const whole = sum(months(year).map((each) => sum(inMonth(mine, each))))
      // Percent of the yearly capacity, spread evenly over 365 days, with one decimal: 1233 tons
      // in 1 day give 100.
      const ratio = (output: number, days: number) => Math.round((1000 * output * 365) / (CAPACITY * days)) / 10
      const dayOfMonth = Number(today.slice(8))
      // Counts today, so the first of January is 1 and never divides by 0.
      const dayOfYear = (atBeijing(`${today} 00:00:00`) - atBeijing(`${year}-01-01 00:00:00`)) / 86_400_000 + 1
      return ok({
        transmissionState: '0',
        monthForecast: sum(hoursOf(world, mine, today)) * daysOf(today.slice(0, 7)).length,
        omOutputDay: day,
        omOutputMonth: String(month),
        omOutputYear: whole,
        omRatioDay: ratio(day, 1),
        omRatioMonth: String(ratio(month, dayOfMonth)),
        omRatioYear: ratio(whole, dayOfYear),
      })
    },
    'POST /stoneowl-app/omTReportHour/getRealOutputBarChart': (call) => {
      const mine = mineFor(call)
      const type = call.query('type')
      const values = (mine && barsOf[type]?.(mine, call.query('queryTime'))) ?? []
      // Hours are labelled from 0, days and months from 1.
      return ok(values.map((value, place) => ({ time: type === '0' ? place : place + 1, value })))
    },
  }
}
