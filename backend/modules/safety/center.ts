/*
 * Answers an authority's screens about the sensors of all mines in its region: a page of mines
 * with sensor and alarm counts, the online rate and the alarms of the past week, and the state of
 * the links. The mines come from the organisation named in the call, and the figures are computed
 * from the world on each request. Questions about a single mine are handed to the functions in
 * Shared, so they get the same answers as on the mine's own screens.
 */
import { alarmsOf, runningIn } from '../../alarms'
import { daysBefore, dayText } from '../../clock'
import { curvesOf, statisticsOf } from '../../curves'
import { type Sensor, sensorTypes } from '../../sensors'
import { type Call, ok, page, type ServiceTable } from '../../service'
import { linkOf, onlineRate } from '../../transmission'
import { listedMines, type Mine, minesBelow, type World } from '../../world'

/** What a mine's own service answers too. */
interface Shared {
  /**
   * These functions find their mine from the call itself, so they can serve the paths of both
   * hosts unchanged.
   */
  sensorPage: (call: Call) => unknown
  trend: (call: Call) => unknown
  typesWithCounts: (call: Call) => unknown
  sensorsFor: (call: Call) => Sensor[]
}

/** That of the sensors, among those whose data a mine sends. */
const SYSTEM = 'MKAQJKXT'
/** As many mines as the largest authorities have. */
const MANY = 2000

/** The sensors of all mines in a region. */
export function centerSafetyServices(world: World, shared: Shared): ServiceTable {
  // The query takes precedence over the body, as some of the paths are GET and others POST.
  const minesFor = ({ query, body }: Call) => minesBelow(String(query('logicOrgId') || body.logicOrgId || ''))
  const sum = (mines: Mine[], count: (mine: Mine) => number) => mines.reduce((total, mine) => total + count(mine), 0)
  // Seven days, the oldest first and today last.
  const week = () => Array.from({ length: 7 }, (_, index) => daysBefore(world.today(), 6 - index))

  function minePage(call: Call) {
    const { csMineName = '' } = call.body
    const found = minesFor(call).filter(({ name }) => name.includes(csMineName))
    // The figures are worked out once for each real mine and kept by its object. The long list
    // below repeats those same objects, so its totals need only lookups.
    const counts = new Map(
      found.map((mine) => [mine, { sensors: statisticsOf(world, mine).totalNum, alarms: runningIn(world, mine) }]),
    )
    const sensorsOf = (mine: Mine) => counts.get(mine)?.sensors ?? 0
    const alarmsIn = (mine: Mine) => counts.get(mine)?.alarms ?? 0
    // Repeated mines get their place added to the name to tell them apart. With 5 mines found,
    // place 7 shows mine 2 with 7号井 after its name, while its code stays the same.
    const rowOf = (mine: Mine, place: number) => ({
      csMineCode: mine.code,
      orgFullName: place < found.length ? mine.name : `${mine.name}${place}号井`,
      transducerNum: sensorsOf(mine),
      transducerAlarmNum: alarmsIn(mine),
    })
    // Only a large world is stretched, and only if a mine was found, because the remainder by zero
    // below would find none to repeat.
    const length = world.large && found.length ? MANY : found.length
    const mines = Array.from({ length }, (_, place) => found[place % found.length] as Mine)
    const { data } = page(call, mines) as { data: { records: Mine[]; total: number } }
    // The place in the whole list of the first row on this page: page 3 with 10 rows starts at 20.
    // It must agree with the cut that page makes, or rows would get the names of other places.
    const first = (Number(call.query('current') || 1) - 1) * Number(call.query('size') || 10)
    // The sums cover the whole list and not just this page. A mine counts as alarming once,
    // however many alarms it has.
    return ok({
      records: data.records.map((mine, index) => rowOf(mine, first + index)),
      total: data.total,
      mineNumSum: length,
      mineAlarmNumSum: mines.filter(alarmsIn).length,
      transducerNumSum: sum(mines, sensorsOf),
      transducerAlarmNumSum: sum(mines, alarmsIn),
    })
  }

  // Both paths for mines share one answer. In the curves, a key containing '|K' asks the chart for
  // steps that hold each value until the next, where a sloping line would suggest values in
  // between.
  return {
    'POST /rozuze3/center/centSafetyMonitor/queryMineVo': minePage,
    'POST /rozuze3/center/centSafetyMonitor/getSsMineAlarmAndCountPage': minePage,
    'GET /rozuze3/center/centSafetyMonitor/getRateList': (call) => {
      // Mines whose link is '02' are left out, so they do not pull the average down. Each
      // remaining mine weighs the same, whatever its size.
      const connected = minesFor(call).filter((mine) => linkOf(mine, SYSTEM) !== '02')
      // Dividing by at least one gives a rate of 0 when no mine is left, instead of NaN.
      const rateOn = (date: string) =>
        sum(connected, (mine) => onlineRate(world, mine, SYSTEM, date)) / (connected.length || 1)
      return ok(week().map((date) => ({ date, rate: Math.round(1000 * rateOn(date)) / 1000 })))
    },
    'GET /rozuze3/center/centSafetyMonitor/getMineAlarmLine': (call) => {
      const own = minesFor(call)
      // Alarms without a sensor do not belong here. The mines are compared as objects, not by
      // code.
      const alarms = alarmsOf(world).filter(({ mine, sensor }) => sensor && own.includes(mine))
      // Counts mines and not alarms: a mine with three alarms in a day adds one. An alarm counts
      // only on the day it starts.
      return ok(
        week().map((day) => ({
          time: `${day} 00:00:00`,
          timeCount: new Set(alarms.filter(({ start }) => start.startsWith(day)).map(({ mine }) => mine)).size,
        })),
      )
    },
    'GET /rozuze3/center/network/loadSummaryOneTypeNetworkData': (call) => {
      const mines = listedMines(world, call.query('logicOrgId'))
      // Mines in state '02' fall into neither count, so the two may add up to less than the number
      // of mines.
      const count = (state: string) => mines.filter((mine) => linkOf(mine, SYSTEM) === state).length
      return ok({ onlineCount: count('00'), offlineCount: count('01') })
    },

    'GET /rozuze3/center/centSafetyMonitor/getSsTStationInfoList': (call) => {
      // Keyed by code, so a station with many sensors is listed once.
      const stations = new Map(shared.sensorsFor(call).map(({ station }) => [station.code, station]))
      return ok(
        [...stations.values()].map(({ code, name, place }) => ({
          ssStationCode: code,
          ssStationName: name,
          ssStationLocation: place,
        })),
      )
    },
    'GET /rozuze3/center/centSafetyMonitor/getSsTTypesTransducerList': () =>
      ok(
        sensorTypes.map(({ code, name }, index) => ({
          ssTransducerType: code,
          ssTransducerName: name,
          sort: 10 - index,
        })),
      ),
    'GET /rozuze3/safety/getTransducerList': shared.sensorPage,
    'GET /rozuze3/safety/getTransducerLine': shared.trend,
    'POST /rozuze3/ssTAnalogInfo/sensorSearch': shared.typesWithCounts,
    'GET /rozuze3/lineGraph/showLine2': ({ query }) =>
      curvesOf(world, query('stransducers'), query('startTime'), query('endTime')).map((series) => ({
        ...series,
        step: query('stransducers').includes('|K') ? 'start' : '',
      })),
  }
}

const mine = JSON.stringify({ csMineCode: '53910101', orgFullName: '青石县宏远煤业有限公司宏远煤矿' })
/**
 * Worked out when the module loads, so a process that runs for days keeps the day it began with.
 */
const yesterday = daysBefore(dayText(Date.now()), 1)

export const centerSamples = {
  '/safeMonitor/mineDetail': { query: { item: mine } },
  '/safeMonitor/allSensorList': { query: { item: mine } },
  '/safeMonitor/mineSearchResult': { query: { item: mine, transducerTypeCode: 'M001' } },
  '/safeMonitor/Search': { query: { item: mine, csMineCode: '53910101' } },
  '/safeMonitor/chart': {
    query: {
      data: JSON.stringify({
        mineCode: '53910101',
        mineName: '宏远煤矿',
        transducerName: '甲烷',
        transducerState: '1',
        stransducers: '53910101|01|A01|M001',
        startTime: `${yesterday} 08:00:00`,
        endTime: `${yesterday} 20:00:00`,
      }),
    },
  },
  '/alarmCenterMine/mine': { query: { id: '53910101', name: '宏远煤矿' } },
}
