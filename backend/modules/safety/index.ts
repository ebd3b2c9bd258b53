/*
 * Serves the sensors of a single mine under three hosts: the authority's screens, the mine's own
 * screens and the quality check of its data. A call is first resolved to a mine by mineFor, then
 * to its sensors by sensorsFor and, where one is named, to that sensor by sensorNamed. The
 * readings, states and alarms come from the shared world, and this module only filters and shapes
 * them. The list, the trend and the counts by type are written once here and also passed to
 * centerSafetyServices, which puts them under the authority's paths.
 */
import { alarmsOf } from '../../alarms'
import { atBeijing, daysBefore, dayText } from '../../clock'
import { curvesOf, readingsOf, stateOf, statisticsOf } from '../../curves'
import { keyOf, type Sensor, sensorsOf, sensorTypes } from '../../sensors'
import { type Call, type ModuleServices, ok, page, pageOf, refuse, type Samples } from '../../service'
import { createWorld, mines } from '../../world'
import { recordOf } from '../alarms/records'
import { dailyQuality } from '../dataQuality/mine'
import { centerSafetyServices, centerSamples } from './center'

/** What an alarm is suspected to be. */
const CALIBRATION = '3'
/**
 * In milliseconds, the unit in which trend reckons its times.
 */
const DAY = 86_400_000

/** What was changed over the years, the newest first. */
const definitions = (sensor: Sensor, today: string, length: number) =>
  Array.from({ length }, (_, index) => {
    // Limits that a type does not have are sent as 0. The top of the range applies to kind 'M'
    // only and is at least 4: a usual value of 0.5 gives 4, one of 1.5 gives 6.
    const { alarmAt, cutAt, usual, name } = sensor.type
    // The periods join without a gap. Index 0 began 60 days ago and is still open, so its end is
    // empty. Index 1 ran from 150 to 60 days ago and index 2 from 240 to 150, 90 days each. The
    // 60, the 90 and the 30 depend on each other and must be changed together.
    return {
      ssTransducerCode: sensor.code,
      ssTransducerName: name,
      ssTransducerPoint: sensor.place,
      ssAnalogHigh: sensor.type.kind === 'M' ? Math.max(4, 4 * usual) : 0,
      ssAnalogLower: 0,
      ssAnalogAlarmhigh: alarmAt ?? 0,
      ssAnalogAlarmlow: 0,
      ssAnalogPoffhigh: cutAt ?? 0,
      ssAnalogPofflow: 0,
      ssAnalogPonhigh: alarmAt ?? 0,
      ssAnalogPonlow: 0,
      csDataTime: `${daysBefore(today, 60 + 90 * index)} 09:00:00`,
      endDateTime: index ? `${daysBefore(today, 90 * index - 30)} 09:00:00` : '',
      duration: `${index ? 90 : 60}天`,
      changeContent: index ? '上限断电值由2.0调整为1.5' : '安装位置变更',
    }
  })

/** The sensors of a mine and what they read. */
const safety: ModuleServices = (world) => {
  /** A mine's own screens name the mine in the header, those of an authority in the request. */
  const mineFor = ({ user, header, query, body }: Call) => {
    // The first value that is not empty wins, so a mine named in the request beats the header, and
    // the user's own organisation is the last resort.
    const asked = query('mineCode') || query('csMineCode') || body.csMineCode || header('mineCode') || user.org
    // The code may come from the body, where it need not be text, hence the conversion.
    return mines.find(({ code }) => code === String(asked))
  }
  // Only a state of 正常 gives '0', so a sensor without any state is reported with '1' like one in
  // trouble. Sensors of kind 'K' switch, and their value is shown as a word: '1' becomes 开,
  // anything else 关.
  const rowOf = (sensor: Sensor) => {
    const state = stateOf(world, keyOf(sensor))
    return {
      csMineCode: sensor.mine.code,
      ssStationCode: sensor.station.code,
      ssTransducerCode: sensor.code,
      ssTransducerType: sensor.type.code,
      ssTransducerPoint: sensor.place,
      ssTransducerState: state?.transducerStatueName === '正常' ? '0' : '1',
      ssTransducerValueStr:
        sensor.type.kind === 'K' ? (state?.ssTransducerValueStr === '1' ? '开' : '关') : state?.ssTransducerValueStr,
      transducerName: sensor.type.name,
      cs_date_timeStr: state?.csDataTime,
    }
  }
  /** The sensor that a call names by its codes. */
  const sensorNamed = (call: Call) =>
    sensorsFor(call).find(
      ({ code, station }) => code === call.query('transducerCode') && station.code === call.query('stationCode'),
    )
  // The history is made up anew for each call, with 25 entries in a large world and 3 otherwise.
  const definitionsOf = (sensor: Sensor) => definitions(sensor, world.today(), world.large ? 25 : 3)
  // An unknown mine gives no sensors, so the lists come out empty. sensorNamed uses this function
  // above its declaration, which works because it runs only once a request arrives.
  const sensorsFor = (call: Call) => {
    const mine = mineFor(call)
    return mine ? sensorsOf(world, mine) : []
  }

  const sensorPage = (call: Call) => {
    const [type, station] = [call.query('transducerTypeCode'), call.query('stationCode')]
    // An empty type or station does not filter, and if both are given a sensor must match both.
    const found = sensorsFor(call).filter(
      (sensor) => (!type || sensor.type.code === type) && (!station || sensor.station.code === station),
    )
    const { records, total } = pageOf(call, found, 20)
    // Rows are built after the cut, so the state is looked up only for the sensors on this page.
    return ok({ records: records.map(rowOf), total })
  }
  const trend = (call: Call) => {
    const sensor = sensorNamed(call)
    // Without an end the trend runs up to the world's present moment, and without a start it
    // covers the 24 hours before the end. The end must be known first, as the start may depend on
    // it.
    const to = call.query('eDateStr') ? atBeijing(call.query('eDateStr')) : Number(world.now())
    const from = call.query('sDateStr') ? atBeijing(call.query('sDateStr')) : to - DAY
    // A sensor that is not found gives an empty trend, where the request for its definition below
    // is refused.
    return ok(sensor ? readingsOf(world, sensor, from, to) : [])
  }
  const typesWithCounts = (call: Call) => {
    // Fetched once and then counted for each type, including types of which the mine has no
    // sensor.
    const all = sensorsFor(call)
    return ok({
      sensorInfoModelList: sensorTypes.map(({ code, name, kind }) => {
        const sensorCount = all.filter(({ type }) => type.code === code).length
        // One counter has not been connected yet.
        return {
          sensorName: name,
          sensorType: code,
          sensorCount,
          interfaceCount: sensorCount - Number(kind === 'L'),
        }
      }),
    })
  }

  return {
    safe_host_java: centerSafetyServices(world, { sensorPage, trend, typesWithCounts, sensorsFor }),

    safeMine_host_java: {
      'GET /stoneowl-app/safety/getStationList': (call) => {
        // A later sensor of the same station replaces the earlier entry, so each code appears
        // once, in the order in which it first came up.
        const stations = new Map(sensorsFor(call).map(({ station }) => [station.code, station]))
        return ok(
          [...stations.values()].map(({ code, name, place }) => ({
            ssStationCode: code,
            ssStationName: name,
            ssStationLocation: place,
          })),
        )
      },
      'GET /stoneowl-app/safety/getTransducerTypeList': ({ query }) =>
        ok(
          sensorTypes
            .filter(({ kind }) => kind.includes(query('transducerType')))
            .map(({ code, name }) => ({ name, value: code })),
        ),
      'GET /stoneowl-app/mine/transducer/getTransducerList': (call) => {
        const { query } = call
        // The search text may match the sensor's code or its place, and an empty one matches all.
        const words = query('keyWords')
        return ok(
          sensorsFor(call)
            .filter(
              ({ type, station, code, place }) =>
                type.code === query('transducerType') &&
                (!query('stationCode') || station.code === query('stationCode')) &&
                (code.includes(words) || place.includes(words)),
            )
            .map(rowOf),
        )
      },
      'GET /stoneowl-app/safety/getTransducerInfoStatics': (call) => {
        const mine = mineFor(call)
        return mine ? ok(statisticsOf(world, mine)) : refuse('没有找到该煤矿')
      },
      'GET /stoneowl-app/safety/getTransducerList': sensorPage,
      'GET /stoneowl-app/safety/getTransducerLine': trend,
      'POST /stoneowl-app/ssTAnalogInfo/sensorSearch': typesWithCounts,

      'GET /stoneowl-app/mine/transducer/getTransducerInfo': (call) => {
        const sensor = sensorNamed(call)
        // The newest definition comes first, so entry 0 is the one in force.
        return sensor ? ok(definitionsOf(sensor)[0]) : refuse('没有找到该传感器')
      },
      'GET /stoneowl-app/mine/transducer/getTransducerHisList': (call) => {
        const sensor = sensorNamed(call)
        // A missing sensor yields an empty history, so the client can show a blank list.
        return ok({ records: sensor ? pageOf(call, definitionsOf(sensor)).records : [] })
      },
      'GET /bs-pitmon/alarmRecord/recentlyException': (call) => {
        const [from, to] = [call.query('startTime'), call.query('endTime')]
        // Times are compared as text. Cutting the start to 16 characters drops the seconds, so an
        // alarm at 10:05:30 still falls within an end of 10:05. The last condition compares two
        // truths: with isGuide 'true' only alarms suspected to be calibration pass, and otherwise
        // only the others do.
        const found = alarmsOf(world).filter(
          ({ mine, sensor, start, suspected }) =>
            mine.code === call.query('orgCode') &&
            sensor?.code === call.query('transducerCode') &&
            start >= from &&
            start.slice(0, 16) <= to &&
            (suspected === CALIBRATION) === (call.query('isGuide') === 'true'),
        )
        return page(
          call,
          found.map((alarm) => recordOf(alarm, world)),
        )
      },
      'GET /bs-pitmon/alarmRecord/viewAlarmRecordInfo/:id/:start': ({ param }) => {
        const alarm = alarmsOf(world).find(({ id }) => id === param('id'))
        return alarm ? ok(recordOf(alarm, world)) : refuse('没有找到该报警')
      },

      'GET /stoneowl-app/safety/getTransdcuerInfo': ({ query }) => {
        // The request carries the whole key, so no mine has to be resolved first.
        const state = stateOf(world, query('stransducers'))
        return state ? ok(state) : refuse('没有找到该传感器')
      },
      'GET /stoneowl-app/lineGraph/showLine2': ({ query }) =>
        curvesOf(world, query('stransducers'), query('startTime'), query('endTime')),
    },

    safeToData_host_java: {
      'POST /pitmon-data-tool-orign/quality/mine/daily': dailyQuality(world),
    },
  }
}

export default safety

const SENSOR = { mineCode: '53910101', transducerType: 'M001', stationCode: '01', transducerCode: 'A01' }
const reference = JSON.stringify(SENSOR)
/**
 * The samples are built while the module loads, before any world is handed in, so a world is
 * created just for this. Without mines or sensors the result is undefined, which the sample below
 * checks for.
 */
const [sensor] = mines.slice(0, 1).flatMap((mine) => sensorsOf(createWorld(), mine))

/**
 * The entries of the authority's screens are spread first, so a route repeated below would replace
 * the one from there.
 */
export const samples: Samples = {
  ...centerSamples,
  '/safe/SafeMonitor': { query: { fromState: 'index', detail: reference } },
  '/safe/detail': {
    query: {
      fromState: '0',
      detail: JSON.stringify(sensor && definitions(sensor, dayText(Date.now()), 1)[0]),
      paramsData: reference,
    },
  },
  '/safe/Chart': {
    state: [
      [
        'MineAlarmCenter',
        'SET_HORIZONTAL_CHART',
        { transducerName: '甲烷', stransducers: '53910101|01|A01|M001', transducerState: '1' },
      ],
    ],
  },
}
