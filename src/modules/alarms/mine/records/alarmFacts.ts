import { router } from '@/common/router/router'
import { dateFormat } from '@/common/utils/dateFormat'
import { momentOf } from '@/common/utils/momentOf'
import { type HorizontalChartParams, sensorKey } from '@/components/curve/curves'
import { useAuthorization } from '@/modules/account/store'
import type { AlarmRecord } from '@/modules/alarms/shared/records'
import { useMineAlarmCenter } from '../store'

type Value = string | number | null | undefined
interface Fact {
  label: string | ((alarm: AlarmRecord) => string)
  value: (alarm: AlarmRecord) => Value
  /** Only for a sensor that measures: a switch has no such value. */
  measured?: boolean
  /** Stands in place of a missing value. */
  blank?: string
}

const isOver = ({ alarmTypeCode }: AlarmRecord) => String(alarmTypeCode) === '0'

const facts: Fact[] = [
  { label: '传感器编号', value: (alarm) => alarm.monitorPointCode },
  { label: '传感器类型', value: (alarm) => alarm.transducerName },
  { label: '报警地点', value: (alarm) => alarm.location },
  {
    label: (alarm) => (isOver(alarm) ? '报警结束值' : '当前报警值'),
    value: (alarm) => (isOver(alarm) ? alarm.endTimeValue : alarm.alarmValue),
  },
  { label: '报警开始时间', value: (alarm) => alarm.alarmStartTime },
  { label: '报警结束时间', value: (alarm) => alarm.alarmEndTime },
  {
    label: '持续时长',
    value: ({ alarmDuration }) => ((alarmDuration ?? '') === '' ? '' : `${alarmDuration}s`),
    blank: '',
  },
  { label: '最大值', value: (alarm) => alarm.maxValue, measured: true },
  { label: '最大值时刻', value: (alarm) => alarm.maxDate, measured: true },
  { label: '最小值', value: (alarm) => alarm.minValue, measured: true },
  { label: '最小值时刻', value: (alarm) => alarm.minDate, measured: true },
  { label: '传感器报警类型', value: (alarm) => alarm.alarmStatusName },
]

/** The titles and values of an alarm; `analogue` for a sensor that measures. */
export const factsOf = (alarm: AlarmRecord, analogue?: boolean) =>
  facts
    .filter(({ measured }) => analogue || !measured)
    .map(({ label, value, blank = '--' }): [string, string] => [
      typeof label === 'string' ? label : label(alarm),
      String(value(alarm) ?? '') || blank,
    ])

const MINUTE = 60_000
const LONGEST = 3 * 1440 * MINUTE
const written = (moment: number) => dateFormat(moment, 'yyyy-MM-dd hh:mm:ss')
const around = (moment: string, minutes: number) => written(Number(momentOf(moment)) + minutes * MINUTE)

/** The curve of the sensor that raised an alarm, from a little before it to a little after. */
export function curveOf(alarm: AlarmRecord, mineCode: string): HorizontalChartParams {
  const { transducerName, stationCode, monitorPointCode, transducerCode, alarmStartTime, alarmEndTime } = alarm
  return {
    transducerName: transducerName ?? '',
    stransducers: sensorKey(mineCode, stationCode, monitorPointCode, transducerCode),
    startTime: around(alarmStartTime, -30),
    endTime: alarmEndTime ? around(alarmEndTime, 30) : written(Date.now() + 10 * MINUTE),
  }
}

/** The time with which the curve opens: it can show three days at most, and nothing after now. */
export function windowOf({ startTime = '', endTime = '' }: HorizontalChartParams) {
  const start = Number(momentOf(startTime))
  const end = Math.min(Number(momentOf(endTime)), start + LONGEST, Date.now())
  return end > start ? { start: startTime, end: written(end) } : undefined
}

export function openCurve(alarm: AlarmRecord) {
  useMineAlarmCenter().SET_HORIZONTAL_CHART(curveOf(alarm, useAuthorization().mineCode))
  router.push('/mineAlarmCenter/Chart')
}
