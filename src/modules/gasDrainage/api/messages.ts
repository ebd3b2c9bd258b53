import { path } from '@/common/request/service'
import { type Figure, get, type Id, put, remove, type Text } from './calls'

interface PagedMessages<Row> {
  records?: Row[] | null
  total?: Figure
}
interface PageCall {
  current: number
  size: number
}

export interface GasMessage {
  id: Id
  content?: Text
  receiveTime?: Text
  /** "1" once it has been read. */
  readMc?: Figure
  sendName?: Text
  deptName?: Text
  title?: Text
  sendTime?: Text
  /** Where the user acts on it, if there is anything to do. */
  mobileUrl?: Text
  /** Since when a warning holds. Messages don't have it. */
  startTime?: Text
}

export const messageCalls = {
  getNormalMessagePage: (query: PageCall & { readMc?: string }) =>
    get<PagedMessages<GasMessage>>(path`/admin/normalMessage/page`, query),
  getNormalMessageCount: () => get<Figure>(path`/admin/normalMessage/count`),
  getNormalMessageRead: (id: Id) => put(path`/admin/normalMessage/read?readType=0&id=${id}`),
  deleteNormalMessage: (id: Id) => remove(path`/admin/normalMessage/${id}`),

  getWarnMessageQueryPage: (query: PageCall & { needHandle?: string }) =>
    get<PagedMessages<GasMessage>>(path`/admin/warnMessage/queryPage`, query),
  getWarnMessageCount: () => get<Figure>(path`/admin/warnMessage/count`),
  getWarnMessageHandle: (id: Id) => get(path`/admin/messageWarn/handle?id=${id}`),
  deleteWarnMessage: (id: Id) => remove(path`/admin/warnMessage/${id}`),
}
