/*
 * Searches a world's alarms by mine and filter, turns them into rows for clients, and writes down
 * how they were handled. alarmsFor narrows the list through fits, and statesOf counts the result
 * by state. recordOf flattens one alarm with its sensor or report, and disposalOf adds the
 * handling data on top of that row. dispose is the one function here that changes anything: it
 * sets end and handled on the alarm objects themselves, and the other functions read those same
 * fields. Moments are text with the date first, so comparing and sorting them as strings follows
 * time.
 */
import { type Alarm, alarmsOf, isRunning, isWaiting } from '../../alarms'
import { courseOf } from '../../curves'
import { officerOf, type Person, type World } from '../../world'

/** What a list of alarms is searched by. Empty fields are left out. */
export interface AlarmFilter {
  startDate?: string
  endDate?: string
  startHandleDate?: string
  endHandleDate?: string
  /**
   * One of the codes in states. A code that is not among them narrows nothing.
   */
  alarmRootCode?: string
  suspectedtestState?: string
  transducerCode?: string[]
  alarmDisposalTypeCode?: string
  handStatusCode?: string
  /**
   * '1' finds alarms that still run, '0' those with an end. A number works too, since it is
   * compared as text.
   */
  alarmTypeCode?: string | number
  alarmHandleBatchNo?: string
  userId?: string
}

export const suspicions: Record<string, string> = { 1: '疑似真实报警', 2: '疑似误报警', 3: '疑似标校' }
/**
 * Names for the handling codes. recordOf looks here only when the alarm was stored without a type
 * name of its own.
 */
export const disposalTypes: Record<string, string> = {
  1: '真实报警',
  2: '误报警',
  3: '标校',
  4: '补充信息',
  5: '风电闭锁试验',
  6: '甲烷电闭锁试验',
  7: '切换试验',
}

/** In the order in which a mine reads them. */
export const states = [
  { code: 'SA000', name: '正在报警', holds: isRunning },
  { code: '0', name: '未处理报警', holds: isWaiting },
  { code: '2', name: '已处理报警', holds: ({ handled }: Alarm) => Boolean(handled) },
]

/**
 * Without bounds everything passes, even a missing moment; with a bound, a missing moment fails,
 * so searching by handling time drops unhandled alarms. The upper bound counts as a whole day: if
 * it says 10:00, an alarm at 23:10 on that day still passes, because only the first ten characters
 * are compared.
 */
const within = (moment: string | undefined, from = '', to = '') =>
  (!from && !to) || (moment !== undefined && moment >= from && (!to || moment.slice(0, 10) <= to.slice(0, 10)))
/**
 * Only undefined, null and '' mean "no filter". The number 0 is a real choice and matches '0',
 * which a plain truth test would lose.
 */
const isOneOf = (value: string | undefined, wanted: string | number | undefined) =>
  (wanted ?? '') === '' || String(wanted) === value

/**
 * '1' for a sensor of kind M, '0' for other kinds, and empty for an alarm that has no sensor.
 */
export const classOf = ({ sensor }: Alarm) => (sensor ? (sensor.type.kind === 'M' ? '1' : '0') : '')

function fits(alarm: Alarm, filter: AlarmFilter) {
  const { handled, sensor, end } = alarm
  // Undefined for an empty or unknown code, in which case the state test below is passed by every
  // alarm.
  const state = states.find(({ code }) => code === filter.alarmRootCode)
  return (
    (!state || state.holds(alarm)) &&
    within(alarm.start, filter.startDate, filter.endDate) &&
    within(handled?.time, filter.startHandleDate, filter.endHandleDate) &&
    isOneOf(alarm.suspected, filter.suspectedtestState) &&
    isOneOf(handled?.typeCode, filter.alarmDisposalTypeCode) &&
    isOneOf(handled ? '2' : '0', filter.handStatusCode) &&
    isOneOf(end ? '0' : '1', filter.alarmTypeCode) &&
    isOneOf(handled?.batch, filter.alarmHandleBatchNo) &&
    (!filter.transducerCode?.length || filter.transducerCode.includes(sensor?.type.code ?? '')) &&
    // Handled alarms are listed for those who handled them, the others for everybody.
    (!filter.userId || !handled || handled.by.id === filter.userId)
  )
}

/** The alarms of a user's own mine, or of the one that an authority looks at. */
export const alarmsFor = (world: World, mineCode: string, filter: AlarmFilter) =>
  alarmsOf(world).filter((alarm) => alarm.mine.code === mineCode && fits(alarm, filter))

export function statesOf(world: World, mineCode: string, filter: AlarmFilter) {
  const alarms = alarmsFor(world, mineCode, filter)
  // Each state filters the same list independently, so the counts need not add up to its length. A
  // handled alarm is dated by its handling, others by their start; the earliest moment is given,
  // or null for a state without alarms.
  return states.map(({ code, name, holds }) => {
    const own = alarms.filter(holds)
    const moments = own.map(({ start, handled }) => handled?.time ?? start).sort()
    return { code, name, count: own.length, minTime: moments[0] ?? null }
  })
}

/** A switch is written as on or off, everything else as measured. */
const written = ({ sensor }: Alarm, value?: number) =>
  sensor?.type.kind === 'K' && value !== undefined ? (value ? '开' : '关') : value?.toFixed(2)

/** A row of a list, which is also the whole record. */
export function recordOf(alarm: Alarm, world: World) {
  const { id, sensor, report, start, end, suspected, handled, mine } = alarm
  const course = courseOf(world, alarm)
  const officer = officerOf(mine)
  // The space becomes a T so that Date.parse gets the ISO form. A running alarm is measured up to
  // the world's present time, so its duration grows with each call: 08:00:00 to 08:01:30 gives 90.
  const seconds = (Date.parse((end ?? world.time()).replace(' ', 'T')) - Date.parse(start.replace(' ', 'T'))) / 1000
  // The sensor comes first and the report fills in where there is none. Highest and lowest values
  // appear only for kind M with a known course; otherwise the spread adds no fields at all.
  return {
    id,
    alarmRecordId: id,
    transducerName: sensor?.type.name ?? report?.kind,
    transducerCode: sensor?.type.code,
    transducerTypeCode: classOf(alarm),
    monitorPointCode: sensor?.code,
    stationCode: sensor?.station.code,
    location: sensor?.place ?? report?.place,
    alarmTypeCode: end ? '0' : '1',
    alarmTypeName: end ? '报警已结束' : '正在报警',
    alarmStatusName: sensor?.type.kind === 'M' ? '超限报警' : '状态异常',
    alarmValue: written(alarm, course?.last),
    endTimeValue: written(alarm, course?.afterwards),
    ...(sensor?.type.kind === 'M' &&
      course && {
        maxValue: written(alarm, course.highest?.value),
        maxDate: course.highest?.time,
        minValue: written(alarm, course.lowest?.value),
        minDate: course.lowest?.time,
      }),
    alarmStartTime: start,
    alarmEndTime: end ?? null,
    alarmDuration: seconds,
    hasAlarmEndDate: end ? 1 : 0,
    alarmRecordTargets: [officer?.duty, officer?.name].join(' '),
    handStatusCode: handled ? '2' : '0',
    handStatusName: handled ? '已处理' : '未处理',
    suspectedtestState: suspected,
    suspectedtestStateName: suspicions[suspected],
    alarmDisposalTypeCode: handled?.typeCode,
    alarmDisposalTypeName: handled && (handled.typeName ?? disposalTypes[handled.typeCode]),
    alarmHandleUserName: handled?.by.name,
    alarmHandleTime: handled?.time,
    monitorTypeName: report?.kind,
    sourceSystemName: report?.source,
    content: report?.text,
    mineShortName: mine.shortName,
  }
}

/** How an alarm was disposed of, and the others that went with it. */
export function disposalOf(world: World, alarm: Alarm) {
  const { handled } = alarm
  if (!handled) return null
  // An alarm handled alone has no batch and stands for itself. Searching anyway would compare
  // undefined with undefined and collect every alarm without a batch, unhandled ones included.
  const batch = handled.batch ? alarmsOf(world).filter((other) => other.handled?.batch === handled.batch) : [alarm]
  const days = batch.map(({ start }) => start.slice(0, 10)).sort()
  // The row is spread first, so minDate and maxDate below replace its times of lowest and highest
  // value with the first and last day on which the batch's alarms started.
  return {
    ...recordOf(alarm, world),
    alarmRecordHandleId: handled.handleId,
    alarmReason: handled.reason,
    handleMeasure: handled.measure,
    situationDesc: handled.situation,
    superiorInspectFlag: handled.inspected,
    supplementNote: handled.supplement ?? '',
    batchAlarmHandleFlag: handled.batch ? '1' : '0',
    alarmHandleBatchNo: handled.batch,
    batchCount: batch.length,
    minDate: days[0],
    maxDate: days[days.length - 1],
  }
}

export interface DisposalBody {
  alarmRecordId?: string
  alarmRecordIds?: string[]
  alarmDisposalTypeCode?: string | number
  alarmDisposalTypeName?: string
  alarmReason?: string
  handleMeasure?: string
  situationDesc?: string
  superiorInspectFlag?: string
  alarmHandleEndTime?: string
  /**
   * Used as the situation when situationDesc is missing.
   */
  content?: string
  businessUploadFiles?: { uploadFileId: string; attachmentCategory: string | number }[]
}

/** Disposes of all of these alarms, or of none if somebody else has already handled one. */
export function dispose(world: World, { id, name, org }: Person, ids: string[], body: DisposalBody) {
  const alarms = alarmsOf(world).filter((alarm) => ids.includes(alarm.id) && alarm.mine.code === org)
  // Alarms of another mine were filtered out above, so they count as not found. The ids must be
  // distinct: one id given twice finds one alarm, and 1 < 2 refuses the request.
  if (!ids.length || alarms.length < ids.length) return '没有找到该报警'
  // Both checks come before the first write, which is what keeps a refused request from handling
  // some of the alarms.
  if (alarms.some(({ handled }) => handled)) return '报警已被处理'
  const time = world.time()
  // Taken once for the whole request, so that its alarms share one batch and disposalOf can find
  // them again.
  const batch = ids.length > 1 ? `B${time}` : undefined
  for (const alarm of alarms) {
    // An end that is already known is kept. Without one in the body either, the alarm is handled
    // but still has no end.
    alarm.end ??= body.alarmHandleEndTime
    alarm.handled = {
      handleId: `H${alarm.id}`,
      typeCode: String(body.alarmDisposalTypeCode ?? ''),
      typeName: body.alarmDisposalTypeName,
      reason: body.alarmReason,
      measure: body.handleMeasure,
      situation: body.situationDesc ?? body.content,
      inspected: body.superiorInspectFlag,
      files: (body.businessUploadFiles ?? []).map(({ uploadFileId, attachmentCategory }) => ({
        id: uploadFileId,
        category: String(attachmentCategory),
      })),
      by: { id, name },
      time,
      batch,
    }
  }
  // Undefined means success; a returned text is the reason for refusing.
  return undefined
}
