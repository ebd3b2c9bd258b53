import { type Bare, path, service } from '@/common/request/service'
import { curveCalls } from '@/components/curve/curveCalls'
import { safePickerApi } from '@/components/curve/sensorApi'
import type { PageAnswer } from '@/components/lists/pagedList'
import type { SensorTypeGroup, TransducerRecord, TransducerStatistics, TrendPoint } from '@/components/sensors/sensors'
import { hosts as alarmHosts } from '@/modules/alarms/mine/module'
import { asQualityLogin } from '@/modules/dataQuality/mine/module'
import { hosts } from './module'

// The header of each request tells which mine is meant.
const safeLocation = service(hosts.safeLocation)
const dataQuality = service(hosts.safeToDataLocation)
const alarmCenter = service(alarmHosts.alarmCenterLocation)

/** What a screen can do without is only logged when it fails. */
const unnoticed = { doLoading: false, silent: true }

type Text = string | null
type Figure = string | number | null

/** The four codes that name a sensor. */
export interface SensorRef {
  mineCode: string | number
  transducerType: string
  stationCode: string | number
  transducerCode: string | number
}

/** How a sensor is set up, or was for a time. */
export interface TransducerDefinition {
  ssTransducerCode?: Figure
  ssTransducerName?: Text
  ssTransducerPoint?: Text
  ssAnalogHigh?: Figure
  ssAnalogLower?: Figure
  ssAnalogAlarmhigh?: Figure
  ssAnalogAlarmlow?: Figure
  ssAnalogPoffhigh?: Figure
  ssAnalogPofflow?: Figure
  ssAnalogPonhigh?: Figure
  ssAnalogPonlow?: Figure
  csDataTime?: Text
  endDateTime?: Text
  duration?: Text
  changeContent?: Text
}

/** An anomaly or a calibration, as the alarm center keeps it. */
export interface AlarmRecord {
  id: string
  alarmStartTime: string
  alarmEndTime?: Text
  /** In seconds. */
  alarmDuration?: Figure
  suspectedtestStateName?: Text
  monitorPointCode?: Text
  location?: Text
  transducerName?: Text
  /** "1" measures. */
  transducerTypeCode?: Figure
  maxValue?: Figure
  maxDate?: Text
  minValue?: Figure
  minDate?: Text
  /** "2" is handled. */
  handStatusCode?: Figure
  handStatusName?: Text
}

export const PAGE_SIZE = 20

export const safeSensorApi = {
  getTransducerInfoStatics: (query: object) =>
    safeLocation.get<TransducerStatistics | null>(path`/stoneowl-app/safety/getTransducerInfoStatics`, query),
  getTransducerList: (query: object) =>
    safeLocation.get<PageAnswer<TransducerRecord> | null>(path`/stoneowl-app/safety/getTransducerList`, query),
  /** Asked for each sensor of a list, so it must not hold up the reader. */
  getTransducerLine: (query: object, signal: AbortSignal) =>
    safeLocation.get<TrendPoint[] | null>(path`/stoneowl-app/safety/getTransducerLine`, query, {
      ...unnoticed,
      signal,
    }),
  /** What a search can be narrowed to. */
  getSearchList: { types: safePickerApi.getTransducerTypeList, stations: safePickerApi.getStationList },
}

export const safeSensorSearchApi = {
  getSensorSearch: () =>
    safeLocation.post<{ sensorInfoModelList?: SensorTypeGroup[] | null } | null>(
      path`/stoneowl-app/ssTAnalogInfo/sensorSearch`,
      { location: '', mTransducerType: '', kTransducerType: '' },
    ),
}

export const safeDefinitionApi = {
  getTransducerInfo: (sensor: SensorRef) =>
    safeLocation.get<TransducerDefinition | null>(path`/stoneowl-app/mine/transducer/getTransducerInfo`, sensor),
  getTransducerHisList: (sensor: SensorRef, current: number) =>
    safeLocation.get<PageAnswer<TransducerDefinition> | null>(
      path`/stoneowl-app/mine/transducer/getTransducerHisList`,
      { ...sensor, current, size: PAGE_SIZE },
    ),
}

export const safeAlarmRecordApi = {
  getRecentlyExceptionList: (query: object) =>
    safeLocation.get<PageAnswer<AlarmRecord> | null>(path`/bs-pitmon/alarmRecord/recentlyException`, {
      ...query,
      size: PAGE_SIZE,
    }),
  getViewAlarmRecordInfo: (id: string, start: string) =>
    safeLocation.get<AlarmRecord | null>(path`/bs-pitmon/alarmRecord/viewAlarmRecordInfo/${id}/${start}`),
  /** How many alarms are in which state. Those in "SA000" still go on. */
  AlarmRecordRootStatus: (orgCode: string) =>
    alarmCenter.post<{ code: string; count?: Figure }[] | null>(
      path`/bs-pitmon/alarmRecord/viewAlarmRecordRootStatus`,
      {
        orgCode,
      },
    ),
}

export const safeCurveApi = curveCalls(safeLocation)

export const safeDataQualityApi = {
  /** How many problems a day's data had. */
  Everydaydaily: (day: { business: 'SS'; date: string; mine_code: string }) =>
    dataQuality.post<Bare<{ Data?: { daily_count?: Figure } | null } | null>>(
      path`/pitmon-data-tool-orign/quality/mine/daily`,
      day,
      { ...asQualityLogin(), ...unnoticed },
    ),
}
