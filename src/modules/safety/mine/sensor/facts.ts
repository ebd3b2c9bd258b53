/*
 * Turns sensor definitions and alarm records into pairs of title and text, with "-" for what has
 * no value. For definitions, a list of fields decides which rows appear and in what order, and
 * `rowsOf` fills them in. Alarms have their rows written out, as some depend on the type of
 * sensor.
 */
import type { AlarmRecord, TransducerDefinition } from '../api'

type Value = string | number | null | undefined

/**
 * Zero isn't blank, so `orDash(0)` gives "0".
 */
const isBlank = (value: Value) => (value ?? '') === ''
export const orDash = (value: Value) => (isBlank(value) ? '-' : String(value))
/** These services write 0 where a limit or a duration isn't set. */
export const unlessZero = (value: Value) => (String(value) === '0' ? '-' : orDash(value))
/**
 * 90 becomes "90s", while 0, "0" and null stay "-" without a unit.
 */
export const secondsOf = ({ alarmDuration }: AlarmRecord) =>
  unlessZero(alarmDuration) === '-' ? '-' : `${alarmDuration}s`

type Fields = [title: string, field: keyof TransducerDefinition][]

/**
 * Both lists below spread these rows, so a change here shows in both.
 */
const setUp: Fields = [
  ['设备编码', 'ssTransducerCode'],
  ['上限模拟量', 'ssAnalogHigh'],
  ['下限模拟量', 'ssAnalogLower'],
  ['上限报警', 'ssAnalogAlarmhigh'],
  ['下限报警', 'ssAnalogAlarmlow'],
  ['上限断电', 'ssAnalogPoffhigh'],
  ['下限断电', 'ssAnalogPofflow'],
  ['上限复电', 'ssAnalogPonhigh'],
  ['下限复电', 'ssAnalogPonlow'],
  ['最后修改时间', 'csDataTime'],
  ['安装位置', 'ssTransducerPoint'],
  ['类型', 'ssTransducerName'],
]
/** How a sensor is set up now. */
export const current: Fields = [...setUp, ['已定义时长', 'duration']]
/** How it was until something was changed. */
export const former: Fields = [
  ...setUp,
  ['失效时间', 'endDateTime'],
  ['生效时间', 'csDataTime'],
  ['已定义时长', 'duration'],
  ['变动内容', 'changeContent'],
]

/**
 * A limit of "0" becomes "-", but "0.0" is shown as it is.
 */
export const rowsOf = (definition: TransducerDefinition, fields: Fields) =>
  fields.map(([title, field]): [string, string] => [title, unlessZero(definition[field])])

/**
 * Extremes go through `orDash`, since a measured 0 is a real reading. The type code is compared as
 * text, so 1 and "1" both add the four rows.
 */
export const alarmRows = (alarm: AlarmRecord): [string, string][] => [
  ['传感器编号', orDash(alarm.monitorPointCode)],
  ['传感器地点', orDash(alarm.location)],
  ['传感器类型', orDash(alarm.transducerName)],
  ['报警开始时间', orDash(alarm.alarmStartTime)],
  ['报警结束时间', orDash(alarm.alarmEndTime)],
  ['报警持续时长', secondsOf(alarm)],
  ...(String(alarm.transducerTypeCode) === '1'
    ? [
        ['最大值', orDash(alarm.maxValue)] as [string, string],
        ['最大值时间', orDash(alarm.maxDate)] as [string, string],
        ['最小值', orDash(alarm.minValue)] as [string, string],
        ['最小值时间', orDash(alarm.minDate)] as [string, string],
      ]
    : []),
]
