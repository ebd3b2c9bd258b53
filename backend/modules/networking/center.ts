/*
 * Answers questions about whether the mines of an area deliver their data, with totals, paged
 * lists and rankings. Handlers narrow the world to the mines of the call's area, read a link state
 * or an online rate for each, and shape that into the reply. States are text codes, counted here
 * as '00' for online, '01' for offline and '02' for not connected. The helpers at the top of the
 * factory are shared by the handlers and keep nothing between calls.
 */
import { daysBefore } from '../../clock'
import { areaFor, type Call, ok, page, type ServiceTable } from '../../service'
import { DISTURBED, linkOf, linkOn, newestTime, onlineRate, systems, worstLink } from '../../transmission'
import { areasBelow, count, listedMines, type Mine, placeOf, type World } from '../../world'

/**
 * The query wins over the body, so one helper serves GET and POST handlers alike. An empty result
 * means that no system was named.
 */
const typeIn = ({ query, body }: Call) => query('type') || body.type || ''

/** How long a ranking looks back; 0 stands for this moment. */
const ranges: Record<string, number> = { now: 0, yesterday: 1, recent7day: 7, recent1month: 30 }

/** Which mines of an area send the data of each of their systems. */
export function centerNetworking(world: World): ServiceTable {
  // Whole days before today, the nearest first: recent7day runs from yesterday back to seven days
  // ago. Both now and an unknown range give an empty list, which the area ranking takes as a
  // question about the present state.
  const daysIn = ({ body }: Call) =>
    count(ranges[body.timeRange ?? ''] ?? 0, (index) => daysBefore(world.today(), index + 1))
  // The state comes in as a function, so the same count works on a mine's worst link or on its
  // link for one system.
  const summaryOf = (mines: Mine[], state: (mine: Mine) => string) => ({
    offlineCount: mines.filter((mine) => state(mine) === '01').length,
    onlineCount: mines.filter((mine) => state(mine) === '00').length,
    notConnected: mines.filter((mine) => state(mine) === '02').length,
  })
  const nameOf = (mine: Mine) => ({ orgCode: mine.code, orgName: mine.name })
  const stateOf = (mine: Mine, type: string) => ({
    statusCode: linkOf(mine, type),
    statusTime: newestTime(world, mine, type),
  })
  // A plain mean over each pair of day and system: 7 days and 3 systems give 21 rates of equal
  // weight. Without days the divisor 1 yields 0 instead of NaN.
  function rateOver(mine: Mine, types: string[], days: string[]) {
    const rates = days.flatMap((day) => types.map((type) => onlineRate(world, mine, type, day)))
    return rates.reduce((sum, rate) => sum + rate, 0) / (rates.length || 1)
  }

  return {
    'GET /rozuze3/center/network/loadSummaryUnionNetworkData': (call) =>
      ok(summaryOf(listedMines(world, areaFor(call)), worstLink)),
    'GET /rozuze3/center/network/loadSummaryByLogicTreeCodeAndLogicOrgIdAndType': (call) => {
      const mines = listedMines(world, areaFor(call))
      const type = typeIn(call)
      const offlineOn = (day: string) => mines.filter((mine) => linkOn(world, mine, type, day) === '01').length
      // The chart starts six days ago (index 0) and ends with today (index 6).
      return ok({
        summary: summaryOf(mines, (mine) => linkOf(mine, type)),
        offlineChartData: count(7, (index) => daysBefore(world.today(), 6 - index)).map((day) => ({
          day,
          count: offlineOn(day),
        })),
      })
    },
    'POST /rozuze3/center/network/pageNetworkMineDetailData': (call) =>
      page(
        call,
        listedMines(world, areaFor(call))
          .filter(({ name }) => name.includes(call.body.mineName ?? ''))
          .map((mine) => ({
            ...nameOf(mine),
            ...Object.fromEntries(systems.map(({ code, field }) => [field, stateOf(mine, code)])),
          })),
      ),
    'POST /rozuze3/center/network/pageNetworkMineData': (call) =>
      page(
        call,
        listedMines(world, areaFor(call))
          .filter((mine) => linkOf(mine, typeIn(call)) === call.body.status)
          .map((mine) => ({ ...nameOf(mine), ...stateOf(mine, typeIn(call)) })),
      ),
    'POST /rozuze3/center/network/listNetworkRankingData': (call) => {
      const days = daysIn(call)
      const type = typeIn(call)
      // Over past days the mean rate decides, measured against DISTURBED; without days the current
      // link does.
      const wasOffline = (mine: Mine) =>
        days.length ? rateOver(mine, [type], days) < DISTURBED : linkOf(mine, type) === '01'
      return ok(
        areasBelow(areaFor(call)).map(({ id, text }) => {
          // Unconnected mines drop out first, so the subtraction below leaves just connected ones:
          // 10 listed, 2 unconnected and 3 offline give 5 online.
          const mines = listedMines(world, id).filter((mine) => linkOf(mine, type) !== '02')
          const offlineCount = mines.filter(wasOffline).length
          return { id, orgName: `${text}应急管理局`, offlineCount, onlineCount: mines.length - offlineCount }
        }),
      )
    },
    'POST /rozuze3/center/network/listNetworkMineOnlineRankingData': (call) => {
      const types = typeIn(call) ? [typeIn(call)] : systems.map(({ code }) => code)
      const days = daysIn(call)
      return ok(
        listedMines(world, areaFor(call))
          .map((mine) => ({
            orgName: mine.name,
            onlineRate: rateOver(mine, types, days),
            parentName: placeOf(mine),
          }))
          .sort((one, other) => other.onlineRate - one.onlineRate),
      )
    },
  }
}
