/*
 * Serves a report of what the mines' sensors read in one day, and the list of mines to choose
 * from. The first request for a given selection computes its rows from the readings; the same
 * selection later is only paged out of a map. In a large world made-up mines join the list, and
 * their rows are copied from a real sensor's row under another name.
 */
import { atBeijing, daysBefore, dayText } from '../clock'
import { readingsOf } from '../curves'
import { type Sensor, sensorsOf } from '../sensors'
import { type ModuleServices, ok, page, type Samples } from '../service'
import { authority, type Mine, mines, minesBelow, otherMine, type World } from '../world'

/** The report has codes of its own for the mines' types of sensor. */
const reported: Record<string, string> = { M001: 'M0101', M002: 'M0104' }
/** How many mines a large region has; each sends a row. */
const MANY = 2000

/**
 * Needs at least one figure: an empty list divides 0 by 0 and gives NaN.
 */
const average = (figures: number[]) => figures.reduce((sum, figure) => sum + figure, 0) / figures.length
/**
 * Keeps two decimals: 0.456 becomes 45.6, then 46, then 0.46.
 */
const rounded = (figure: number) => Math.round(100 * figure) / 100

/** What a sensor has read in a day, against the one before. */
function rowOf(world: World, mine: Pick<Mine, 'name'>, sensor: Sensor, day: string) {
  // Covers the whole day by the Beijing clock, from its first second to its last.
  const read = (of: string) =>
    readingsOf(world, sensor, atBeijing(`${of} 00:00:00`), atBeijing(`${of} 23:59:59`)).map(({ time, timeCount }) => ({
      time,
      value: timeCount,
    }))
  const readings = read(day)
  // The strict comparison keeps the first of equal peaks, and ssMaxTime is taken from it. There is
  // no start value, so a day without readings throws here.
  const highest = readings.reduce((most, reading) => (reading.value > most.value ? reading : most))
  // Both means are rounded before they are subtracted, so the difference fits the two figures
  // shown: 0.46 and 0.41 give 0.05.
  const mean = rounded(average(readings.map(({ value }) => value)))
  const before = rounded(average(read(daysBefore(day, 1)).map(({ value }) => value)))
  return {
    csMineName: mine.name,
    ssTransducerCode: sensor.code,
    ssTransducerPoint: sensor.place,
    ssMaxValue: highest.value,
    ssMaxTime: highest.time,
    ssAvgValue: String(mean),
    ssAvgValueBefore: before,
    valueDifference: rounded(mean - before),
    remark: highest.value >= (sensor.type.alarmAt ?? Number.POSITIVE_INFINITY) ? '超限' : null,
  }
}

const gasReport: ModuleServices = (world) => {
  // Fills the list up to MANY with the real mines included: ten real ones would leave 1990 to add,
  // G1 to G1990.
  const others = Array.from({ length: world.large ? MANY - mines.length : 0 }, (_, index) => ({
    code: `G${index + 1}`,
    name: otherMine(index),
  }))
  // Rows by selection. Nothing removes an entry, so a selection keeps the rows of its first answer
  // as long as these services live.
  const report = new Map<string, object[]>()
  return {
    run_report_host: {
      'GET /rozuze3/center/centSafetyMonitor/getCentComOrgModelVo': ({ query }) =>
        ok(
          [...minesBelow(query('logicOrgId') || authority.id), ...others].map(({ code, name }) => ({
            mineCode: code,
            mineName: name,
          })),
        ),
      'POST /rozuze3/center/centSafetyMonitor/getCentReportMineOneDayVoPage': (call) => {
        // The types and the start time must be sent; the mines and the lowest value may be left
        // out.
        const { csMineCodes, ssTransducerTypes, startDateTime, ssTransducerValue } = call.body as unknown as {
          csMineCodes?: string[]
          ssTransducerTypes: string[]
          startDateTime: string
          ssTransducerValue?: string
        }
        const day = startDateTime.slice(0, 10)
        // No list, or an empty one, asks for all mines. The codes become text first because
        // includes compares strictly, and a code sent as a number wouldn't match.
        const isAsked = ({ code }: { code: string }) => !csMineCodes?.length || csMineCodes.map(String).includes(code)
        // Holds what shapes the rows but not the page, so turning pages reuses them. Order counts:
        // the same mines listed differently make a new entry.
        const key = JSON.stringify([csMineCodes, ssTransducerTypes, day, ssTransducerValue])
        const found = () => {
          const sensors = mines
            .flatMap((mine) => sensorsOf(world, mine))
            .filter(({ type }) => ssTransducerTypes.includes(reported[type.code] ?? ''))
          const reportOf = (sensor: (typeof sensors)[number]) => rowOf(world, sensor.mine, sensor, day)
          const rows = sensors.filter(({ mine }) => isAsked(mine)).map(reportOf)
          // Taken before the mines are narrowed down, so the made-up mines have a row to copy even
          // if no real mine is asked for. If no sensor has the type, slice leaves an empty list
          // and they get no rows.
          const usual = sensors.slice(0, 1).map(reportOf)
          const more = others.filter(isAsked).flatMap(({ name }) => usual.map((row) => ({ ...row, csMineName: name })))
          // The limit is inclusive, and a missing one counts as 0.
          return [...rows, ...more].filter(({ ssMaxValue }) => ssMaxValue >= Number(ssTransducerValue || 0))
        }
        if (!report.has(key)) report.set(key, found())
        return page(call, report.get(key) ?? [])
      },
    },
  }
}
export default gasReport

/**
 * Fixed when the module loads; a process that runs past midnight keeps the earlier day.
 */
const yesterday = daysBefore(dayText(Date.now()), 1)
const params = {
  csMineCodes: ['53910101'],
  startDateTime: `${yesterday} 00:00:00`,
  endDateTime: `${yesterday} 23:59:59`,
  ssTransducerTypes: ['M0101'],
}
const mineList = mines.map(({ code, name }) => ({ mineCode: code, mineName: name }))
export const samples: Samples = {
  '/runReport/Search': { state: [['runReport', 'SET_MINELIST', mineList]] },
  '/runReport/SearchResult': {
    state: [
      ['runReport', 'SET_MINELIST', mineList],
      ['runReport', 'SET_SEARCH', params],
    ],
  },
  '/runReport/more': {
    state: [
      ['runReport', 'SET_MINELIST', mineList],
      ['runReport', 'SET_PARAMS', params],
    ],
  },
  '/runReport/report': { state: [['runReport', 'SET_PARAMS', params]] },
}
