/** Codes come as text or as numbers, and any field may be missing. */
export type Code = string | number | null
export type Figure = string | number | null

export interface AlarmRecord {
  id: string
  /** The same key, as the whole record carries it. */
  alarmRecordId?: string
  alarmStartTime: string
  alarmEndTime?: string | null
  /** The sensor's type: what the lists call an alarm. */
  transducerName?: string | null
  transducerCode?: string | null
  /** "1" and "9" measure, "0" switches; empty for what no sensor has told. */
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
  /** Of an alarm that no sensor has told. */
  monitorTypeName?: string | null
  sourceSystemName?: string | null
  content?: string | null
  /** Which mine's it is, for those who watch several. */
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
