import { settings } from '@/common/config/settings'
import { type Bare, type CallOptions, type Path, path, service } from '@/common/request/service'
import { dataOf, listOf } from '@/common/request/unwrap'
import type { Page } from '@/components/lists/pagedList'
import { hosts } from './module'

const equipment = service(hosts.keyEquipmentLocation)

type Text = string | null
type Figure = string | number | null

export interface BusinessSystem {
  ID: string | number
  Name?: Text
  /** The first flag is the kind of system. */
  Flags?: Figure[] | null
}

export interface MonitoredDevice {
  ID: string | number
  Name?: Text
  /** The first flag is the kind of machine; if it is empty, the second one is. */
  Flags?: Figure[] | null
  TagCount?: Figure
  RealStatus?: Figure
  AlarmCount?: Figure
  /** The business system that it was chosen from. */
  ThemeID?: string | number
}

/** One thing that is measured on a machine. */
export interface DeviceTag {
  ID: string | number
  DeviceID: string | number
  Name?: Text
  RealValue?: Figure
  Unit?: Text
  AlarmType?: Text
  /** In seconds since 1970. */
  TimeStamp?: Figure
}

export interface TagReading {
  value?: Figure
  time?: Figure
}

/** Any code but the number 200 is a refusal. */
export interface ReadingsAnswer {
  code: unknown
  data?: TagReading[] | null
}

export interface TagAlarm {
  alarmStart?: Figure
  alarmEnd?: Figure
  alarmValue?: Figure
  alarmType?: Text
}

export interface MineEquipmentStatus {
  mine_code: string | number
  name?: Text
  online?: Text
  run_machine_count?: Figure
  total_machine_count?: Figure
  alarm_count?: Figure
}

export interface MineOnlineSummary {
  online_count?: Figure
  offline_count?: Figure
  out_count?: Figure
  /** The mines that send, with their last heartbeat. */
  online?: [code: string | number, heartbeat: Figure][] | null
  /** The mines that have stopped, with their last heartbeat and the seconds since then. */
  offline?: [code: string | number, heartbeat: Figure, silent: Figure][] | null
  out?: (string | number)[] | null
}

export interface RealAlarmItem {
  alarm?: Text
  mine_code: string | number
  name?: Text
  value?: Figure
  start?: Figure
}

export const FAILURE = '加载失败'
const NOT_SET_UP = '设备监测服务未配置'

/** The app has a login of its own at this service. */
async function theme<T>(to: Path, query: object, options: CallOptions = {}) {
  const login = settings.keyEquipmentCredentials
  if (!login) throw new Error(NOT_SET_UP)
  const headers = { Authorization: `Basic ${login}` }
  return equipment.get<T>(to, query, { ...options, anon: true, keepSession: true, headers })
}
const themeRules = { exactly: 200, ownReason: true, ownText: true }
const themeList = <Row>(...asked: Parameters<typeof theme>) =>
  listOf(theme<Row[] | null>(...asked), FAILURE, themeRules)

/** `total` stands beside `data` in these answers, not within. */
async function themePage<Row>(...asked: Parameters<typeof theme>): Promise<Page<Row>> {
  const call = theme<Row[] | null>(...asked)
  const rows = await listOf(call, FAILURE, themeRules)
  const { total } = (await call).data as { total?: Figure }
  return { rows, total }
}

/** For the three requests of the overview. They show no toast of their own: if all fail, the overview tells it once. */
const ofMines = (mine: string[]) => [undefined, { query: { mine }, doLoading: false, silent: true }] as const
const refusedAs = { exactly: '200', ownText: true, lost: FAILURE }

interface OneTag {
  UserID: string
  DeviceID: string | number
  TagID: string | number
}
interface Window {
  endtime: string
  starttime: string
}
interface PageOf {
  page: number
  per: number
}

/** `UserID` is the organisation whose machines are meant. */
export const keyEquipmentApi = {
  getMobile: (UserID: string) => themeList<BusinessSystem>(path`/api/mobile/theme`, { UserID }),
  getMobileDevice: (query: { UserID: string; ThemeID: string | number }, options?: CallOptions) =>
    themeList<MonitoredDevice>(path`/api/mobile/theme/device/`, query, options),
  getDeviceTag: (query: Pick<OneTag, 'UserID' | 'DeviceID'> & PageOf, options?: CallOptions) =>
    themePage<DeviceTag>(path`/api/mobile/theme/device/tag`, { ...query, col: 'DeviceID', sort: '-' }, options),
  /** The bytes of a `ReadingsAnswer`, which may hold 86,400 of them for a day. */
  getDeviceTagReal: (query: OneTag & Window) =>
    theme<Bare<Blob>>(path`/api/mobile/theme/device/tag/get_real`, query, { responseType: 'blob' }),
  getDeviceTagWarn: (query: OneTag & Window & PageOf) =>
    themePage<TagAlarm>(path`/api/mobile/theme/device/tag/get_alarm`, query),

  getCoalListAndStatus: (mines: string[]) =>
    listOf(
      equipment.post<MineEquipmentStatus[] | null>(path`/api/openapi/v2/statistics/mine/`, ...ofMines(mines)),
      '加载列表及状态失败',
      refusedAs,
    ),
  getCoalLineState: (mines: string[]) =>
    dataOf(
      equipment.post<MineOnlineSummary | null>(path`/api/openapi/v2/statistics/online/`, ...ofMines(mines)),
      '加载在线状态失败',
      refusedAs,
    ),
  getRealTimeAlarmMonitoring: (mines: string[]) =>
    dataOf(
      equipment.post<{ real_alarm?: Figure; real_alarm_list?: RealAlarmItem[] | null } | null>(
        path`/api/openapi/v2/statistics/realalarm/`,
        ...ofMines(mines),
      ),
      '加载实时报警失败',
      refusedAs,
    ),
}
