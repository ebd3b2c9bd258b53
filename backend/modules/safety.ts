/*
 * Answers a mine's own screens about its sensors: the stations, the sensor types, a filtered list,
 * the state of one sensor and its curves. The lists start from sensorsFor, which finds the mine
 * from the call, whereas state and curves are looked up directly by the key in the request.
 */
import { curvesOf, stateOf } from '../curves'
import { keyOf, sensorsOf, sensorTypes } from '../sensors'
import { type Call, type ModuleServices, ok, refuse } from '../service'
import { mines } from '../world'

/** The sensors of a mine and what they read. */
const safety: ModuleServices = (world) => {
  // The header takes precedence over the user's own organisation. A code that matches no mine
  // gives an empty list, not an error.
  const sensorsFor = ({ user, header }: Call) => {
    const mine = mines.find(({ code }) => code === (header('mineCode') || user.org))
    return mine ? sensorsOf(world, mine) : []
  }

  return {
    safeMine_host_java: {
      'GET /stoneowl-app/safety/getStationList': (call) => {
        // Many sensors share a station, and keying by its code leaves one entry for each.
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
        // An empty search text is included in every code and place and so filters nothing. The
        // type, in contrast, must match exactly.
        const words = query('keyWords')
        return ok(
          sensorsFor(call)
            .filter(
              ({ type, station, code, place }) =>
                type.code === query('transducerType') &&
                (!query('stationCode') || station.code === query('stationCode')) &&
                (code.includes(words) || place.includes(words)),
            )
            .map((sensor) => ({
              csMineCode: sensor.mine.code,
              ssStationCode: sensor.station.code,
              ssTransducerCode: sensor.code,
              ssTransducerType: sensor.type.code,
              ssTransducerPoint: sensor.place,
              ssTransducerState: stateOf(world, keyOf(sensor))?.transducerStatueName === '正常' ? '0' : '1',
              transducerName: sensor.type.name,
            })),
        )
      },
      'GET /stoneowl-app/safety/getTransdcuerInfo': ({ query }) => {
        // The key has the same form as the one keyOf builds for the list above.
        const state = stateOf(world, query('stransducers'))
        return state ? ok(state) : refuse('没有找到该传感器')
      },
      'GET /stoneowl-app/lineGraph/showLine2': ({ query }) =>
        curvesOf(world, query('stransducers'), query('startTime'), query('endTime')),
    },
  }
}

export default safety
