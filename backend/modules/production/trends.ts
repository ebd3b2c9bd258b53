/*
 * Shows what the faces, belts and fans of a mine are doing, with their crews, machines, cameras
 * and sensors. Handlers for faces go through facesFor, which pairs the call's mine with the faces
 * of the asked type; recordOf and sensorsAt then fill in the reply. The remaining handlers look up
 * single sensors and their curves. Faces are rebuilt on each call from the workfaces at work, and
 * a face is found again by its name, so names have to stay stable between calls.
 */
import { curvesOf, readingsOf, stateOf } from '../../curves'
import { keyOf, type Sensor, sensorsOf } from '../../sensors'
import { type Call, mineFor, ok, refuse, type ServiceTable } from '../../service'
import { cameraViews, viewsOf } from '../../stream'
import { peopleBelow, workfacesOf } from '../../underground'
import type { Mine, World } from '../../world'

/**
 * Used both to register the service and to build the camera addresses, so the two cannot drift
 * apart.
 */
export const HOST = 'production_trends_host_java'
/**
 * Milliseconds, the span of a sensor's line.
 */
const DAY = 86_400_000

interface Face {
  name: string
  /** The team that works there. Some faces have none entered. */
  team?: string
  /**
   * The value is a number for some machines and a text for others, so readers turn it into a text
   * before they compare it.
   */
  machines: [name: string, runs: unknown][]
  /** Where its sensors hang. */
  place: string
}

/** The faces, belts and fans that a mine works with, by the type that its screens ask for. */
function facesOf(world: World, mine: Mine, type: string): Face[] {
  // Idle faces are left out, so neither their machines nor their sensors show up.
  const all = workfacesOf(world, mine).filter(({ atWork }) => atWork)
  // Splits by the heading flag: false gives the coal faces, true the headings.
  const [coal, headings] = [false, true].map((heading) => all.filter((face) => face.heading === heading))
  // The main belt has no sensors of its own place and borrows those of the first coal face;
  // without one the place is empty.
  const place = coal?.[0]?.name ?? ''
  const faces: Record<string, Face[]> = {
    1: (coal ?? []).map(({ name }, index) => ({
      name,
      place: name,
      team: index ? undefined : '综采队',
      machines: [
        ['采煤机', 1],
        ['刮板机', '1'],
        ['皮带', index ? 0 : 1],
      ],
    })),
    2: (headings ?? []).map(({ name }, index) => ({
      name,
      place: name,
      team: index ? '外委施工队' : '掘进队',
      machines: [
        ['掘进机', index ? '0' : 1],
        ['局扇', 1],
      ],
    })),
    3: [{ name: '主斜井皮带', place, team: '运输队', machines: [['皮带', '1']] }],
    4: [{ name: '主通风机', place: '主通风机房', team: '通风科', machines: [['主通风机', 2]] }],
  }
  // A mine without a face at work shows nothing at all, not even its belt and fan. An unknown type
  // gives an empty list too.
  return all.length ? (faces[type] ?? []) : []
}

/**
 * Other values have no entry and are shown as 未知, such as the 2 of the main fan.
 */
const stateNames: Record<string, string> = { 0: '停止', 1: '运行' }

export function trendServices(world: World): ServiceTable {
  // The mine travels along with each face because the later steps need both. An unknown mine gives
  // an empty list.
  const facesFor = (call: Call) => {
    const mine = mineFor(call)
    return mine ? facesOf(world, mine, call.query('type')).map((face) => ({ mine, face })) : []
  }
  const reading = (sensor: Sensor, place: number) => {
    // There may be no state for a sensor. Its value and time are then undefined, and since its
    // state is not 正常 it is reported as '1'.
    const state = stateOf(world, keyOf(sensor))
    return {
      extendName: `T${place + 1}`,
      transducerName: sensor.type.name,
      ssTransducerValue: state?.ssTransducerValueStr,
      unit: sensor.type.unit,
      ssTransducerState: state?.transducerStatueName === '正常' ? '0' : '1',
      ssTransducerPoint: sensor.place,
      csMineCode: sensor.mine.code,
      ssStationCode: sensor.station.code,
      ssTransducerCode: sensor.code,
      ssTransducerType: sensor.type.code,
      cs_date_timeStr: state?.csDataTime,
    }
  }
  // Filters before numbering, so the names T1, T2 and so on run without gaps within each list.
  const sensorsAt = (mine: Mine, face: Face, types: string[]) =>
    sensorsOf(world, mine)
      .filter(({ station, type }) => station.place === face.place && types.includes(type.code))
      .map(reading)
  // Without a team staffList is null; with one, num counts its members who are below now. Machines
  // after the first lose their picture, which works because that spread comes after the one of
  // viewsOf.
  const recordOf = (call: Call, mine: Mine, { name, team, machines }: Face) => ({
    workSurfaceName: name,
    staffList: team
      ? [{ deptName: team, num: peopleBelow(world, mine).filter((person) => person.team === team).length }]
      : null,
    switchList: machines.map(([extendName, value], place) => ({
      extendName,
      extendStatus: stateNames[String(value)] ?? '未知',
      ssTransducerValue: value,
      networkOperatorCode: 'CMCC',
      ...viewsOf(call.hostUrl(HOST), extendName),
      // Not every camera sends a picture.
      ...(place > 0 && { snapPicUrl: null }),
    })),
  })

  return {
    'GET /stoneowl-app/workSurface/homepage': (call) =>
      ok(
        facesFor(call).map(({ mine, face }) => ({
          ...recordOf(call, mine, face),
          methaneList: sensorsAt(mine, face, ['M001', 'M002']),
        })),
      ),
    'GET /stoneowl-app/workSurface/workSurfaceStatus': (call) => {
      const found = facesFor(call).find(({ face }) => face.name === call.query('workSurfaceName'))
      if (!found) return refuse('没有找到该工作面')
      // One running machine is enough for a working face: 1, '1' and 0 count as 正在生产.
      const runs = found.face.machines.some(([, value]) => String(value) === '1')
      // Standing still needs each machine at 0. A value such as 2 is neither, so the fan gives
      // code 0 with 状态未知.
      const stands = found.face.machines.every(([, value]) => String(value) === '0')
      return ok({ ssStatusCode: Number(runs), ssStatusName: runs ? '正在生产' : stands ? '已停止' : '状态未知' })
    },
    'GET /stoneowl-app/workSurface/detail': (call) => {
      const found = facesFor(call).find(({ face }) => face.name === call.query('workSurfaceName'))
      // An unknown face gets an empty object here, where the status handler above refuses.
      if (!found) return ok({})
      const { mine, face } = found
      // The other sensors are shown by their type's name, which replaces the T number set by
      // reading.
      return ok({
        ...recordOf(call, mine, face),
        csDataTime: world.time(),
        methaneList: sensorsAt(mine, face, ['M001', 'M002']),
        otherMonitorList: sensorsAt(mine, face, ['M003', 'M004', 'K003']).map((sensor) => ({
          ...sensor,
          extendName: sensor.transducerName,
        })),
        hasValue: 'yes',
        coalInfo: { durationDay: 14.5, durationMonth: '392', durationYear: 4610, durationTotal: '12380' },
      })
    },
    'GET /stoneowl-app/safety/getTransducerLine': (call) => {
      const mine = mineFor(call)
      // A sensor is picked by its own code and its station's code together; one of them alone is
      // not enough to match.
      const sensor =
        mine &&
        sensorsOf(world, mine).find(
          ({ code, station }) => code === call.query('transducerCode') && station.code === call.query('stationCode'),
        )
      // Read once, so the span is exactly 24 hours up to this moment.
      const now = Number(world.now())
      return ok(sensor ? readingsOf(world, sensor, now - DAY, now) : [])
    },
    'GET /stoneowl-app/safety/getTransdcuerInfo': ({ query }) => {
      // The query carries the full key of the sensor, the form that keyOf gives elsewhere.
      const state = stateOf(world, query('stransducers'))
      return state ? ok(state) : refuse('没有找到该传感器')
    },
    'GET /stoneowl-app/lineGraph/showLine2': ({ query }) =>
      curvesOf(world, query('stransducers'), query('startTime'), query('endTime')),
    ...cameraViews,
  }
}
