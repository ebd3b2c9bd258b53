/*
 * Answers how one mine's data went out: rates per day for a line chart, a table of interruptions,
 * and the current state of each system. A handler finds the mine first; the chart and the table
 * then take their days and system codes from the query, with defaults where it is silent. The
 * figures come from the transmission module, and this code averages, words and sorts them.
 */
import { daysBefore } from '../../clock'
import { type Call, mineFor, ok, page, refuse, type ServiceTable } from '../../service'
import { interruptionsOf, linkOf, newestTime, onlineRate, type SystemCode, systems } from '../../transmission'
import { count, type Mine, mineOf, type World } from '../../world'

const stateNames: Record<string, string> = { '00': '正常', '01': '异常', '02': '未接入' }
/** A mine's own states have numbers of their own. */
const mineCodes: Record<string, string> = { '00': '0', '01': '1', '02': '2' }

/**
 * Parts that are zero are left out: 135 gives 2小时15分钟, 120 gives 2小时, 45 gives 45分钟, and 0 gives
 * an empty text.
 */
const lasting = (minutes: number) => {
  const hours = Math.floor(minutes / 60)
  return `${hours ? `${hours}小时` : ''}${minutes % 60 ? `${minutes % 60}分钟` : ''}`
}

/** How one mine's data went out, system by system. */
export function mineTransport(world: World): ServiceTable {
  // A mine named in the query goes before the one that the call itself belongs to.
  const named = (call: Call) => mineOf(call.query('orgCode')) ?? mineFor(call)
  /** The days that a call asks for; without any, the last seven. */
  function daysOf({ query }: Call) {
    const end = query('endDate') || daysBefore(world.today(), 1)
    const start = query('startDate') || daysBefore(end, 6)
    // Both ends count, hence the 1: from the 4th to the 10th is a difference of 6 and gives 7
    // days. The negative offset steps forward from the start, so the days come oldest first.
    return count((Date.parse(end) - Date.parse(start)) / 86_400_000 + 1, (index) => daysBefore(start, -index))
  }
  // Without systemSourceCode each system passes; a code that no system has leaves an empty list.
  const codesFor = ({ query }: Call): SystemCode[] =>
    systems.map(({ code }) => code).filter((code) => !query('systemSourceCode') || query('systemSourceCode') === code)
  // Rounds to four decimals, so 0.98765 becomes 0.9877. An empty list gives 0.
  const mean = (rates: number[]) =>
    Math.round((10_000 * rates.reduce((sum, rate) => sum + rate, 0)) / (rates.length || 1)) / 10_000

  function interruptionsFor(call: Call, mine: Mine) {
    // One row for each interruption of each chosen system and day. Exactly 60 minutes still counts
    // as 传输超时; 传输中断 begins above that.
    const all = codesFor(call).flatMap((code) =>
      daysOf(call).flatMap((day) =>
        interruptionsOf(world, mine, code, day).map(({ start, minutes }) => ({
          systemSourceName: systems.find((system) => system.code === code)?.name,
          statusTime: start,
          statusName: minutes > 60 ? '传输中断' : '传输超时',
          abNormalDuration: lasting(minutes),
        })),
      ),
    )
    // Rows were gathered system by system, so they need one common order: the latest start first.
    return all.sort((one, other) => other.statusTime.localeCompare(one.statusTime))
  }

  return {
    'GET /bs-pitmon/appOrgTranportStatus/getAppOrgTransportLineInfo': (call) => {
      const mine = named(call)
      if (!mine) return refuse('没有找到该煤矿')
      const series = (name: string, share: number) => ({
        name,
        type: 'line',
        datas: daysOf(call).map((day) => {
          // The mean over the chosen systems for one day; share then scales it, so a rate of 0.98
          // shows as 0.9751 in the upload series.
          const rate = mean(codesFor(call).map((code) => onlineRate(world, mine, code, day)))
          return Math.round(10_000 * rate * share) / 10_000
        }),
      })
      return ok({
        systemCodes: codesFor(call),
        xaxisList: daysOf(call),
        seriesOnline: series('在线率', 1),
        // The system that locates people has no rate of uploads.
        seriesUpload: call.query('systemSourceCode') === 'MKJXZYRY' ? null : series('上传率', 0.995),
      })
    },
    'GET /bs-pitmon/appOrgTranportStatus/getAppOrgTransportTableInfo': (call) => {
      const mine = named(call)
      return mine ? page(call, interruptionsFor(call, mine)) : refuse('没有找到该煤矿')
    },
    'GET /bs-pitmon/appOrgTranportStatus/getCurrentStatusListForAPP': (call) => {
      // This handler goes by the call's own mine and does not read orgCode.
      const mine = mineFor(call)
      if (!mine) return refuse('没有找到该煤矿')
      return ok(
        systems.map(({ code, name }) => ({
          appName: name,
          statusCode: mineCodes[linkOf(mine, code)],
          statusName: stateNames[linkOf(mine, code)],
          newestTime: newestTime(world, mine, code),
        })),
      )
    },
    'GET /bs-pitmon/appOrgTranportStatus/getCurrentStatusList': (call) => {
      // Unlike its neighbours, this handler does not refuse when the mine is unknown: it answers
      // ok without a list.
      const mine = named(call)
      return ok(
        mine &&
          systems.map(({ code }) => ({
            code,
            newestTime: newestTime(world, mine, code),
            statusName: stateNames[linkOf(mine, code)],
          })),
      )
    },
  }
}
