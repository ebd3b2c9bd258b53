/** Codes come as text or as numbers, and any field may be missing. */
export type Code = string | number | null
export type Figure = string | number | null

export interface AlarmRecord {
  id: string
  /** The same id, under the name that it has in the whole record. */
  alarmRecordId?: string
  alarmStartTime: string
  alarmEndTime?: string | null
  /** The type of the sensor. Lists show it as the name of the alarm. */
  transducerName?: string | null
  transducerCode?: string | null
  /** "1" and "9" for a sensor that measures, "0" for a switch, empty for an alarm without a sensor. */
  transducerTypeCode?: Code
  monitorPointCode?: string | null
  stationCode?: string | null
  location?: string | null
  /** "1" while the alarm goes on. */
  alarmTypeCode?: Code
  alarmTypeName?: string | null
  alarmStatusName?: string | null
  alarmValue?: Figure
  endTimeValue?: Figure
  maxValue?: Figure
  maxDate?: string | null
  minValue?: Figure
  minDate?: string | null
  /** In seconds. */
  alarmDuration?: Figure
  /** 0 when the services don't know when the alarm ended. */
  hasAlarmEndDate?: Code
  alarmRecordTargets?: string | null
  /** "0" waits, "2" is handled. */
  handStatusCode?: Code
  handStatusName?: string | null
  suspectedtestStateName?: string | null
  alarmDisposalTypeName?: string | null
  alarmHandleUserName?: string | null
  alarmHandleTime?: string | null
  /** Only for an alarm without a sensor. */
  monitorTypeName?: string | null
  /** Only for an alarm without a sensor. */
  sourceSystemName?: string | null
  /** Only for an alarm without a sensor. */
  content?: string | null
  mineShortName?: string | null
  mineCode?: string | null
  orgCode?: string | null
}

export interface DictEntry {
  dictCode: string | number
  dictName: string
}

export interface DictTree extends DictEntry {
  children?: DictTree[] | null
}
