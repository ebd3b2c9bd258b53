import { type HorizontalChartParams, sensorKey } from '../curve/curves'

type Text = string | null
type Code = string | number

/** A sensor with what it reads now. */
export interface TransducerRecord {
  csMineCode: Code
  ssStationCode: Code
  ssTransducerCode: Code
  /** Its first letter is the class. */
  ssTransducerType: string
  transducerName?: Text
  /** Where it hangs. */
  ssTransducerPoint?: Text
  /** "0" is normal. */
  ssTransducerState?: Code | null
  ssTransducerValueStr?: Code | null
  cs_date_timeStr?: Text
}

/** The state of a mine's monitoring. */
export interface TransducerStatistics {
  /** When the mine has last sent. */
  csDataTime?: Text
  /** "0" sends, "1" doesn't. */
  status?: Code | null
  totalNum?: Code | null
  alarmNum?: Code | null
}

export interface TrendPoint {
  time: string
  timeCount?: Code | null
}

/** Sensors of one type: how many a mine has declared, and how many of them send. */
export interface SensorTypeGroup {
  sensorName?: Text
  sensorType: string
  sensorCount?: Code | null
  interfaceCount?: Code | null
}

export const keyOf = ({ csMineCode, ssStationCode, ssTransducerCode, ssTransducerType }: TransducerRecord) =>
  sensorKey(csMineCode, ssStationCode, ssTransducerCode, ssTransducerType)

export const isNormal = ({ ssTransducerState }: TransducerRecord) => String(ssTransducerState) === '0'

/** It is on or off: a value holds until the next one comes. */
export const isSwitch = ({ ssTransducerType }: TransducerRecord) => String(ssTransducerType ?? '').startsWith('K')

/** Which curve a sensor's row leads to. */
export const curveOf = (sensor: TransducerRecord): HorizontalChartParams => ({
  step: isSwitch(sensor) && 'left',
  transducerState: sensor.ssTransducerState ?? undefined,
  transducerName: sensor.transducerName ?? '',
  stransducers: keyOf(sensor),
  transducerTypeCode: sensor.ssTransducerType,
  stationCode: String(sensor.ssStationCode ?? ''),
})
