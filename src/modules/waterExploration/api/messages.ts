/*
 * Serves the message centre: messages and warnings with their counts, the list of current
 * warnings, and the history of past ones. Two page shapes meet here. The /admin pages take current
 * and size and answer with total and records, while the history takes currentPage and pageSize and
 * answers as Paged.
 */
import { path } from '@/common/request/service'
import { type Figure, get, type Id, type Paged, post, put, type Text } from './calls'

/** A message or a warning; only a message tells its sender, his department and `mobileUrl`. */
export interface CentreMessage {
  id: Id
  title?: Text
  content?: Text
  sendTime?: Text
  /** "0" as long as it is unread. */
  readMc?: Figure
  sendName?: Text
  deptName?: Text
  /** Where the app deals with it. */
  mobileUrl?: Text
}
/**
 * pageOf doesn't fit this shape, as it reads list and totalCount. Use contentOf, then rowsIn on
 * records.
 */
export interface MessagePage {
  total?: Figure
  records?: CentreMessage[] | null
}

export interface WarningMessage {
  id: Id
  messageTitle?: Text
  messageContent?: Text
  updateTime?: Text
  /** "LegacyTrouble" for one that can be dealt with. */
  messageType?: Text
  messageLevel?: Text
  read?: Figure | boolean
}

export interface WarningHistoryEntry {
  messageRank?: Text
  messageTypeName?: Text
  messageContent?: Text
  triggerPersonName?: Text
  triggerTime?: Text
  cancelPersonName?: Text
  cancelTime?: Text
}

export interface WarningFilter {
  messageType: string
  startDate: string
  endDate: string
  orgName: string
}

export const messageCalls = {
  getNormalCount: () => get<Figure>(path`/admin/normalMessage/count`),
  getAlarmCount: () => get<Figure>(path`/admin/warnMessage/count`),
  getNormalMessage: (current: number, size: number, readMc: string) =>
    get<MessagePage>(path`/admin/normalMessage/page`, { current, size, readMc }),
  // The id travels in the query, so the body is passed as undefined to hold its place; without it
  // the options would be sent as the body.
  putNormalMessageRead: (id: Id) => put(path`/admin/normalMessage/read`, undefined, { query: { readType: 0, id } }),
  getWarnMessage: (current: number, size: number) =>
    get<MessagePage>(path`/admin/warnMessage/queryPage`, { current, size }),

  // Comes as a plain list without pages, so rowsOf fits, and an empty answer becomes [].
  getWarnMessageGetWarnInfoList: (orgName: string) =>
    get<WarningMessage[]>(path`/zizavizuv/api/warnMessage/getWarnInfoList`, { orgName }),
  // Like the read mark of a message, this has no body and names its record in the query.
  remarkRead: (messageId: Id) => post(path`/zizavizuv/api/warnMessage/remarkRead`, undefined, { query: { messageId } }),
  // Here the handling is the body, id included.
  putWarnMessageHanding: (handling: { id: Id; handingMethod: string }) =>
    put(path`/zizavizuv/api/warnMessage/handing`, handling),
  getHistoryWarnMessageGetType: () =>
    get<{ key: Id; value: string }[]>(path`/zizavizuv/api/historyWarnMessage/getType`),
  // Page number and size are two plain numbers side by side, so swapping them would compile
  // unnoticed.
  getHistoryWarnMessageGetParam: (currentPage: number, pageSize: number, filter: WarningFilter) => {
    const { messageType, startDate, endDate, orgName } = filter
    return get<Paged<WarningHistoryEntry>>(path`/zizavizuv/api/historyWarnMessage/getParam`, {
      currentPage,
      messageType,
      startDate,
      endDate,
      orgName,
      pageSize,
    })
  },
}
