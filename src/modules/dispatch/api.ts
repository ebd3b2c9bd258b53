import { appConfig } from '@/common/config/appConfig'
import { request } from '@/common/request/request'
import { type Answer, type Bare, type CallOptions, path, service } from '@/common/request/service'
import { bareOf } from '@/common/request/unwrap'
import { hosts } from './module'

/** The answers of this service have no code. The `status` of an action tells whether it was done. */
const dispatchHost = service(hosts.heidengHost, { doLoading: false })

type Text = string | null
type Figure = string | number | null
type Code = string | number

/** An alarm that goes on at a point. */
export interface RunningAlarm {
  id: Code
  value?: Text
  /** The account of whoever has to deal with it. */
  userId?: Figure
}

/** A camera whose pictures are analysed. */
export interface MonitorPoint {
  id: Code
  configId: Code
  location?: Text
  /** "01" is online. */
  monitorStatus?: Figure
  liveUrlHls?: Text
  isAttention?: Figure
  num?: Figure
  list?: RunningAlarm[] | null
}

export interface AbnormalEvent {
  id: Code
  configId: Code
  value?: Text
  level?: Figure
  /** 0 waits, 2 has been assigned, 1 is done. */
  is_handle?: Figure
  userId?: Figure
  startTime?: Text
  endTime?: Text
  video_service_inter?: Text
  video_service?: Text
}

/** An event, with who was given it and who has dealt with it. */
export interface AbnormalInfo {
  monitorName?: Text
  level?: Figure
  startTime?: Text
  appointTime?: Text
  username?: Text
  handleTime?: Text
  handleUser?: Text
  configId: Code
  videoServiceInter?: Text
  videoService?: Text
}

/** Somebody to whom an event can be given. */
export interface Disposer {
  username?: Text
  phone?: Figure
}

interface PageOf {
  page: number
  pageSize: number
}
export interface Found<Row> {
  list?: Row[] | null
  total?: Figure
  personName?: Disposer[] | null
}
/** Filters that aren't set are left out. */
type Filter = string | null | undefined

type Action = Bare<{ status?: Figure } | null>
type Data<T> = Bare<{ data?: T | null } | null>

const whole = { isPage: 'Y' }
const history = path`/analysis/getHistoryList`

export const heidengApi = {
  getVideoList: (
    query: PageOf & { userId: string; isAbnormal?: Filter; isHandle?: Filter; attention?: true; allLike?: Filter },
  ) => dispatchHost.get<Data<Found<MonitorPoint>>>(path`/analysis/getLiveList`, { ...whole, ...query }),
  getNum: (phone: string) =>
    dispatchHost.get<Data<{ focusAbnormalNum?: Figure; focusNum?: Figure }>>(path`/analysis/getCount`, { phone }),
  getAttention: (userId: string, id: Code) => dispatchHost.get<Action>(path`/user/addAttention`, { userId, id }),
  getCancelAttention: (userId: string, id: Code) =>
    dispatchHost.get<Action>(path`/user/cancelAttention`, { userId, id }),

  getDetails: (query: PageOf & { dayTime: string; configId: string }, options?: CallOptions) =>
    dispatchHost.get<Data<Found<AbnormalEvent>>>(history, { ...whole, ...query }, options),
  getQuickDisposalList: (
    query: PageOf & { status: string; level?: Filter; monitorName?: Filter; startTime?: Filter; endTime?: Filter },
  ) =>
    dispatchHost.get<Data<Found<AbnormalEvent> & { monitorName?: string[] | null }>>(history, {
      ...whole,
      ...query,
    }),
  gotoDisposalRecord: (id: string) =>
    dispatchHost.get<Data<AbnormalInfo>>(path`/analysis/getAbnormalInfo`, { id }, { doLoading: true }),

  gotoManagement: (query: { userId: string; id: Code; remark?: Filter; status: 1 | 2 }) =>
    dispatchHost.get<Action>(path`/analysis/handleAbnormal`, query),
  gotoMisreport: (id: Code) => dispatchHost.get<Action>(path`/analysis/cancelAbnormal`, { id }),
  gotoMissingReport: (query: { configId: string; value: string; time: string; roleName: string; level: string }) =>
    dispatchHost.get<Action>(path`/analysis/markAbnormal`, query),

  /** `base` comes from an event. The user's token only goes to the hosts of this deployment. */
  getVideoSrc: (params: { start_time: string; chunk_name: Code }, base: string) =>
    request<{ result?: Text } | null>({
      url: `${base}/playback`,
      params,
      doLoading: false,
      ...(!isOwnHost(base) && { plain: true }),
    }),
}

/** The data of an answer. An answer without data is a refusal. */
export async function readList<List>(call: Answer<Data<List>>) {
  const body = await bareOf(call)
  if (!body?.data) throw new Error('请求失败')
  return body.data
}

const hostName = (address: string) => {
  try {
    return new URL(address, location.href).hostname
  } catch {
    return undefined
  }
}
const isOwnHost = (address: string) => {
  const name = hostName(address)
  return name !== undefined && Object.values(appConfig.apiHostConfig).some((host) => hostName(host) === name)
}
