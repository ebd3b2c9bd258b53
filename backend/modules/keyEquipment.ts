/*
 * Answers requests about the machines of a mine, their tags, readings and alarms, and sums up
 * which mines are connected. The mobile calls narrow step by step from mine to system, machine and
 * tag, while the statistics take a list of mine codes. Both depend on the moment a mine last sent,
 * which holds the values of an offline mine still. Internal times are in milliseconds and answers
 * are in seconds. The samples at the end build matching ids and state for the screens.
 */
import { atBeijing, dayText } from '../clock'
import { conditionOf } from '../conditions'
import { alarmsOf, machinesOf, readAt, type Tag } from '../machines'
import { type Call, type ModuleServices, onlyFor, type Samples } from '../service'
import { createWorld, type Mine, mines, type World } from '../world'

const SECOND = 1000
/** The login that may ask about the machines. */
export const machineLogin = Buffer.from('sample:machines').toString('base64')
const forLogin = onlyFor(machineLogin)

/** The values that are out of bounds at a mine at this moment. */
const runningAlarms = (world: World, mine: Mine) =>
  machinesOf(world, mine)
    .flatMap(({ machines }) => machines)
    .flatMap(({ name, tags }) => tags.map((tag) => ({ ...tag, machine: name })))
    .filter(({ alarm }) => alarm !== 'normal')
    .map((tag) => ({
      alarm: tag.alarm,
      mine_code: mine.code,
      name: `${tag.machine}${tag.name}`,
      value: readAt(tag, Number(world.now())),
      start: Math.floor(Number(world.now()) / SECOND) - 540,
    }))

/** The machines of the mines. The app's own calls answer with a number as their code, the open ones with a text. */
const keyEquipment: ModuleServices = (world) => {
  // Asked anew each time, so that answers move with the world's clock.
  const now = () => Number(world.now())
  const done = (data: unknown, total?: number) => ({ code: 200, msg: 'ok', data, total })
  const open = (data: unknown) => ({ code: '200', msg: 'ok', data })

  // UserID carries a mine code. An unknown one gives an empty list, so the lookups built on this
  // find nothing instead of failing.
  const systemsFor = ({ query }: Call) =>
    mines.filter(({ code }) => code === query('UserID')).flatMap((mine) => machinesOf(world, mine))
  // Searches only the machines of the mine asked for, so a DeviceID that belongs to another mine
  // isn't found.
  const machineFor = (call: Call) =>
    systemsFor(call)
      .flatMap(({ machines }) => machines)
      .find(({ id }) => id === call.query('DeviceID'))
  const tagFor = (call: Call) => machineFor(call)?.tags.find(({ id }) => id === call.query('TagID'))
  const alarmCount = (tags: Tag[]) => tags.filter(({ alarm }) => alarm !== 'normal').length
  function pageOf<Row>({ query }: Call, rows: Row[]) {
    const per = Number(query('per') || 20)
    // Pages count from 1: page 3 with 20 rows each starts at row 40. The total is that of all
    // rows, not of the page.
    const start = (Number(query('page') || 1) - 1) * per
    return done(rows.slice(start, start + per), rows.length)
  }

  /** Mines that are connected, whether they send or not; the service knows no others. */
  const named = (codes: string[]) =>
    mines.filter((mine) => codes.includes(mine.code) && conditionOf(mine).network !== '02')
  // Of the connected mines only those with network 00 send; any other that named lets through
  // counts as offline.
  const isOnline = (code: string) => mines.some((mine) => mine.code === code && conditionOf(mine).network === '00')
  // An offline mine fell silent 9000 seconds ago, which is two and a half hours. The distance is
  // constant, so the moment moves along with the clock.
  const lastSent = (code: string) => now() - (isOnline(code) ? 0 : 9000 * SECOND)
  const heartbeat = (code: string) => Math.floor(lastSent(code) / SECOND)

  return {
    keyEquipmentMine_host_java: {
      'GET /api/mobile/theme': forLogin((call) =>
        done(systemsFor(call).map(({ id, name, flag }) => ({ ID: id, Name: name, Flags: [flag] }))),
      ),
      'GET /api/mobile/theme/device/': forLogin((call) =>
        done(
          systemsFor(call)
            .filter(({ id }) => id === call.query('ThemeID'))
            .flatMap(({ machines }) => machines)
            .map(({ id, name, flags, state, tags }) => ({
              ID: id,
              Name: name,
              Flags: flags,
              TagCount: tags.length,
              RealStatus: state,
              AlarmCount: alarmCount(tags),
            })),
        ),
      ),
      'GET /api/mobile/theme/device/tag': forLogin((call) => {
        const machine = machineFor(call)
        // Reading the tags at this moment gives an offline mine its last values, with a time stamp
        // that shows their age.
        const moment = lastSent(call.query('UserID'))
        return pageOf(
          call,
          (machine?.tags ?? []).map((tag) => ({
            ID: tag.id,
            DeviceID: machine?.id,
            Name: tag.name,
            RealValue: readAt(tag, moment),
            Unit: tag.unit,
            AlarmType: tag.alarm,
            TimeStamp: Math.floor(moment / SECOND),
          })),
        )
      }),
      'GET /api/mobile/theme/device/tag/get_real': forLogin((call) => {
        const tag = tagFor(call)
        // Nothing can be read after the mine last sent, so a period that runs into the future or
        // into an outage is cut short.
        const end = Math.min(atBeijing(call.query('endtime')), lastSent(call.query('UserID')))
        // One reading a minute, or one a second in a large world. An hour with both ends included
        // gives 61 readings or 3601.
        const step = (world.large ? 1 : 60) * SECOND
        const readings = []
        // The test for the tag stands in the loop condition, so an unknown tag gives an empty
        // list.
        for (let moment = atBeijing(call.query('starttime')); tag && moment <= end; moment += step)
          readings.push({ value: readAt(tag, moment), time: moment / SECOND })
        return done(readings)
      }),
      'GET /api/mobile/theme/device/tag/get_alarm': forLogin((call) => {
        const tag = tagFor(call)
        const [from, to] = [atBeijing(call.query('starttime')), atBeijing(call.query('endtime'))]
        // The start of an alarm decides: one that began before the period is left out even if it
        // lasted into it.
        const alarms = tag
          ? alarmsOf(tag, lastSent(call.query('UserID'))).filter(({ start }) => start >= from && start <= to)
          : []
        // The value is read at the start of the alarm from a copy of the tag with that alarm's
        // kind and without rest, so that it fits the alarm whatever the tag's present condition
        // is.
        return pageOf(
          call,
          alarms.map(({ start, end, kind }) => ({
            alarmStart: Math.floor(start / SECOND),
            alarmEnd: Math.floor(end / SECOND),
            alarmValue: tag && readAt({ ...tag, rests: false, alarm: kind }, start),
            alarmType: kind,
          })),
        )
      }),

      'POST /api/openapi/v2/statistics/mine/': ({ queries }) =>
        open(
          named(queries('mine[]')).map((mine) => {
            // Flattens the systems so that running machines, all machines and alarms are counted
            // over the whole mine. A machine runs when its state is 1.
            const machines = machinesOf(world, mine).flatMap((system) => system.machines)
            return {
              mine_code: mine.code,
              name: mine.shortName,
              online: isOnline(mine.code) ? '在线' : '离线',
              run_machine_count: machines.filter(({ state }) => state === 1).length,
              total_machine_count: machines.length,
              alarm_count: machines.reduce((sum, { tags }) => sum + alarmCount(tags), 0),
            }
          }),
        ),
      'POST /api/openapi/v2/statistics/online/': ({ queries }) => {
        // The codes asked for fall into three groups that don't overlap: sending, connected but
        // silent, and out, which holds unknown codes and mines with network 02.
        const codes = queries('mine[]')
        const known = named(codes).map(({ code }) => code)
        const online = known.filter(isOnline)
        const offline = known.filter((code) => !isOnline(code))
        const out = codes.filter((code) => !known.includes(code))
        // Each entry starts with the code and the second of its last message. Offline ones add the
        // seconds since then, about 9000.
        return open({
          online_count: online.length,
          offline_count: offline.length,
          out_count: out.length,
          online: online.map((code) => [code, heartbeat(code)]),
          offline: offline.map((code) => [code, heartbeat(code), Math.floor(now() / SECOND) - heartbeat(code)]),
          out,
        })
      },
      'POST /api/openapi/v2/statistics/realalarm/': ({ queries }) => {
        // Offline mines are left out because their last values say nothing about the present
        // moment.
        const sending = named(queries('mine[]')).filter(({ code }) => isOnline(code))
        const alarms = sending.flatMap((mine) => runningAlarms(world, mine))
        return open({ real_alarm: alarms.length, real_alarm_list: alarms })
      },
    },
  }
}

export default keyEquipment

/** What the overview hands on, as the mine's own people have it. */
const handed = (dataItem: object) => ({ query: { data: JSON.stringify({ dataItem }) } })
const [mine] = mines
/** When the screens are looked at. */
const morning = atBeijing(`${dayText(Date.now())} 09:30:00`)
/**
 * The ids build on each other: the mine code with 21 is the theme, a further 1 makes the fan, and
 * -1 after that its first tag. They must match the ids in the machine data for the screens to find
 * anything.
 */
const ThemeID = `${mine?.code}21`
const fan = { ID: `${ThemeID}1`, ThemeID, Name: '1号主通风机', Flags: ['F1'], RealStatus: 1 }

/**
 * The online state and the alarms both use the fixed morning time, so the two screens agree; the
 * last message came 60 seconds before it. Without a mine the alarm list is empty.
 */
export const samples: Samples = {
  '/keyEquipment/KeyEquipmentRealTimeMonitor': handed({ ID: ThemeID }),
  '/keyEquipment/RealTimeMonitoring': handed(fan),
  '/keyEquipment/HistoryDetails': {
    state: [['KeyEquipment', 'SET_CLOUD_TOPIC', { ID: `${fan.ID}-1`, DeviceID: fan.ID, Unit: 'm³/min' }]],
  },
  '/keyEquipment/ConnectingCoalOnlineState': {
    state: [
      [
        'KeyEquipment',
        'SET_ONLINE_STATE',
        { online: [[mine?.code, Math.floor(morning / SECOND) - 60]], offline: [], out: [] },
      ],
    ],
  },
  '/keyEquipment/RealTimeAlarmList': {
    state: [
      ['KeyEquipment', 'SET_ALARMS', mine ? runningAlarms(createWorld({ now: () => new Date(morning) }), mine) : []],
    ],
  },
}
