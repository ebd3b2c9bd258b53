/*
 * Counts and lists the alarms of all mines below an area. Each kind of answer is built from a test
 * called Wanted, which first takes the call with its filters and then judges single alarms;
 * byArea, byMine and count differ only in how they group what passes. The detail page goes another
 * way: it translates its fields into the filter for a mine's own alarms and joins the results.
 * Everything is read from the world at each call, so nothing is kept here between calls.
 */
import { type Alarm, alarmsOf, isRunning, isWaiting } from '../../alarms'
import { type Call, ok, pageOf, type ServiceTable } from '../../service'
import { areasBelow, authority, type Mine, minesBelow, type World } from '../../world'
import { type AlarmFilter, alarmsFor, classOf, recordOf } from './records'

const HOUR = 3_600_000

/**
 * Maps a field of the answer to the test for it; countAll makes of this the same fields with
 * numbers.
 */
type Kinds = Record<string, (alarm: Alarm) => boolean>
const suspected =
  (...codes: string[]) =>
  (alarm: Alarm) =>
    codes.includes(alarm.suspected)
/**
 * An alarm not yet handled has no type and fails for every code.
 */
const handledAs = (code: string) => (alarm: Alarm) => alarm.handled?.typeCode === code

/** What is told of the alarms in each state, beside how many there are. */
const waitingKinds: Kinds = {
  alarmSuspectedNum: suspected('1'),
  dataAbnormalNum: suspected('2'),
  adjustSuspectedNum: suspected('3'),
  // Takes whatever the three tests above leave, so the four numbers add up to the total.
  otherNum: ({ suspected: code }) => !['1', '2', '3'].includes(code),
}
/**
 * A type without a field here, such as 4, is counted only in alarmTotalNum.
 */
const handledKinds: Kinds = {
  alarmRealNum: handledAs('1'),
  alarmWrongNum: handledAs('2'),
  alarmAdjustNum: handledAs('3'),
  alarmWindElectricNum: handledAs('5'),
  alarmGasElectricNum: handledAs('6'),
  alarmSwitchNum: handledAs('7'),
}

/** The alarms of a region, as its authority counts them. */
export function centerAlarmServices(world: World): ServiceTable {
  // The start carries no zone, so +08:00 is added; otherwise the server's own zone would shift the
  // age. "2024-05-01 08:00:00" is read as midnight UTC. Exactly the given number of hours is not
  // yet long.
  const isLong = ({ start }: Alarm, hours: number) =>
    Number(world.now()) - Date.parse(`${start.replace(' ', 'T')}+08:00`) > hours * HOUR
  // Without durtime every alarm passes; "1" asks for the long ones, and any other value for the
  // rest.
  const withDuration =
    ({ query }: Call, hours: number) =>
    (alarm: Alarm) =>
      !query('durtime') || isLong(alarm, hours) === (query('durtime') === '1')
  // The time is cut to its day for the upper bound. "2024-05-03 17:20:00" is greater as text than
  // "2024-05-03", so without the cut the last day would drop out.
  const withinDays =
    ({ query }: Call) =>
    ({ handled }: Alarm) =>
      handled !== undefined && handled.time >= query('startDate') && handled.time.slice(0, 10) <= query('endDate')

  // A running alarm is long after 2 hours, a waiting one only after 24.
  const running = (call: Call) => (alarm: Alarm) => isRunning(alarm) && withDuration(call, 2)(alarm)
  const waiting = (call: Call) => (alarm: Alarm) => isWaiting(alarm) && withDuration(call, 24)(alarm)
  type Wanted = (call: Call) => (alarm: Alarm) => boolean

  // Mines are compared as objects, so the list must hold the same ones that the alarms point to.
  const of = (list: Mine[], isWanted: (alarm: Alarm) => boolean) =>
    alarmsOf(world).filter((alarm) => list.includes(alarm.mine) && isWanted(alarm))
  const countAll = (kinds: Kinds, alarms: Alarm[]) =>
    Object.fromEntries(Object.entries(kinds).map(([field, isOne]) => [field, alarms.filter(isOne).length]))

  /** As many as an authority may have. */
  const enlarged = <Row>(rows: Row[], count: number, rename: (row: Row, place: number) => Row) =>
    world.large && rows.length
      ? Array.from({ length: count }, (_, place) => rename(rows[place % rows.length] as Row, place))
      : rows

  const byArea = (wanted: Wanted, kinds: Kinds) => (call: Call) => {
    const rows = areasBelow(call.query('logicOrgId')).map(({ id, text }) => {
      // An area without alarms keeps its row with zeros, unlike a mine in byMine.
      const alarms = of(minesBelow(id), wanted(call))
      return {
        logicOrgId: id,
        logicOrgShortName: text,
        alarmMineNum: new Set(alarms.map(({ mine }) => mine)).size,
        alarmTotalNum: alarms.length,
        ...countAll(kinds, alarms),
      }
    })
    // The place is added to the name so that the repeated rows can be told apart; their numbers
    // stay those of the row copied.
    return ok(enlarged(rows, 130, (row, place) => ({ ...row, logicOrgShortName: `${row.logicOrgShortName}${place}` })))
  }
  const byMine = (wanted: Wanted, kinds: Kinds) => (call: Call) => {
    const mines = minesBelow(call.query('logicOrgId'))
    const rows = mines.flatMap((mine) => {
      const alarms = of([mine], wanted(call))
      const row = { mineCode: mine.code, mineShortName: mine.shortName, alarmTotalNum: alarms.length }
      // Returning an empty list makes flatMap leave out a mine without alarms.
      return alarms.length ? [{ ...row, ...countAll(kinds, alarms) }] : []
    })
    const all = enlarged(rows, 2000, (row, place) => ({ ...row, mineShortName: `${row.mineShortName}${place}` }))
    // The number of mines follows the enlarged list, while alarmNum is counted from the alarms
    // themselves.
    return ok({ ...pageOf(call, all), alarmMineNum: all.length, alarmNum: of(mines, wanted(call)).length })
  }
  const count = (wanted: Wanted) => (call: Call) => ok(of(minesBelow(call.query('logicOrgId')), wanted(call)).length)
  // An alarm without a sensor is not methane and so falls under the others.
  const isMethane = ({ sensor }: Alarm) => sensor?.type.name === '甲烷'

  // The plain counts use isRunning and isWaiting directly, so durtime narrows the lists but not
  // these numbers.
  return {
    'GET /rozuze3/center/alarm/getRealCount': count(() => isRunning),
    'GET /rozuze3/center/alarm/getProcessingCount': count(() => isWaiting),
    'GET /rozuze3/center/alarm/getProcessedCount': count(withinDays),
    'GET /rozuze3/center/alarm/getRealAreaCountVoList': byArea(running, {}),
    'GET /rozuze3/center/alarm/getProcessingAreaCountVoList': byArea(waiting, waitingKinds),
    'GET /rozuze3/center/alarm/getProcessedAreaCountVoList': byArea(withinDays, handledKinds),
    'GET /rozuze3/center/alarm/getRealMineCountVoPage': byMine(running, {
      ch4AlarmNum: isMethane,
      otherAlarmNum: (alarm) => !isMethane(alarm),
    }),
    'GET /rozuze3/center/alarm/getProcessingMineCountVoPage': byMine(waiting, {
      alarmSuspectedNum: suspected('1'),
      otherNum: (alarm) => alarm.suspected !== '1',
    }),
    'GET /rozuze3/center/alarm/getProcessedMineCountVoPage': byMine(withinDays, {
      alarmRealNum: handledAs('1'),
      otherTotalNum: ({ handled }) => handled?.typeCode !== '1',
    }),
    'GET /rozuze3/center/alarm/getMineCountVoPage': byMine(
      (call) => (alarm) => !alarm.handled || withinDays(call)(alarm),
      { alarmRealNum: isRunning, alarmProcessingNum: isWaiting, alarmProcessedNum: ({ handled }) => Boolean(handled) },
    ),

    'POST /rozuze3/center/alarm/getAlarmDetailPage': (call) => {
      const sent = call.body as Record<string, unknown>
      // Makes text of whatever was sent: the number 2 becomes "2", a missing field becomes empty.
      const text = (key: string) => String(sent[key] ?? '')
      const types = (sent.transducerTypeCodes ?? []) as string[]
      const isHandled = text('handleStatusCode') === '2'
      // For handled alarms the days mean when they were handled, for the others when they began.
      const days = isHandled
        ? { startHandleDate: text('stime'), endHandleDate: text('etime') }
        : { startDate: text('stime'), endDate: text('etime') }
      // An alarm type sent by the client goes before the one that follows from the status; a
      // status of "0" otherwise asks for type "0".
      const filter: AlarmFilter = {
        ...days,
        alarmRootCode: text('alarmStatusCode') === '1' ? 'SA000' : '',
        suspectedtestState: text('alarmReasonCode'),
        alarmDisposalTypeCode: text('alarmHandleTypeCode'),
        handStatusCode: text('handleStatusCode'),
        alarmTypeCode: text('alarmTypeCode') || (text('alarmStatusCode') === '0' ? '0' : ''),
        transducerCode: types,
      }
      // Alarms are collected mine by mine, so they must be sorted again to put the newest first
      // across all of them. Without an area the whole authority is searched.
      const found = minesBelow(text('logicOrgId') || authority.id)
        .filter(({ shortName }) => shortName.includes(text('mineName')))
        .flatMap((mine) => alarmsFor(world, mine.code, filter))
        .filter((alarm) => classOf(alarm))
        .sort((one, other) => other.start.localeCompare(one.start))
      const { records, total } = pageOf(call, found)
      // Only the alarms of the page are turned into records, but alarmNum tells how many were
      // found in all.
      return ok({
        records: records.map((alarm) => ({ ...recordOf(alarm, world), mineCode: alarm.mine.code })),
        alarmNum: total,
      })
    },
  }
}
