import { saying } from '@/common/failure'
import { contentOf } from '../answers'
import { type GasMessage, gasApi, type Id } from '../api'

/** What the two kinds of messages have in common, each with the calls of its own. */
const normal = {
  title: '常规消息',
  filters: [
    { code: '', name: '全部' },
    { code: '0', name: '未读' },
    { code: '1', name: '已读' },
  ],
  page: (current: number, filter: string) =>
    gasApi.getNormalMessagePage({ current, size: 10, readMc: filter || undefined }),
  count: () => contentOf(gasApi.getNormalMessageCount()),
  /** The user may be on another screen when this fails, so the failure says what it is about. */
  close: (id: Id) => contentOf(gasApi.getNormalMessageRead(id)).catch(saying('消息未能标为已读')),
  /** Whether only the dialog's button counts, and not the phone's back button. */
  notedByButton: false,
  remove: (id: Id) => contentOf(gasApi.deleteNormalMessage(id), '提交失败'),
  heading: '消息详情',
  /** Whether a message may lead to where the user acts on it. */
  leadsOn: true,
  factsOf: (message: GasMessage): [string, string][] => [
    ['发起者', message.sendName ?? ''],
    ['发起部门', message.deptName ?? ''],
    ['消息主题', message.title ?? ''],
    ['发起时间', message.sendTime ?? ''],
  ],
}

const warning: typeof normal = {
  title: '警告消息',
  filters: [
    { code: '', name: '全部' },
    { code: '1', name: '需要处理' },
    { code: '0', name: '不需处理' },
  ],
  page: (current, filter) => gasApi.getWarnMessageQueryPage({ current, size: 10, needHandle: filter || undefined }),
  count: () => contentOf(gasApi.getWarnMessageCount()),
  close: (id) => contentOf(gasApi.getWarnMessageHandle(id)).catch(saying('警告未能标为已处理')),
  notedByButton: true,
  remove: (id) => contentOf(gasApi.deleteWarnMessage(id), '提交失败'),
  heading: '探水时间未探水',
  leadsOn: false,
  factsOf: (message) => [
    ['警告时间', message.startTime ?? ''],
    ['警告内容', message.content ?? ''],
  ],
}

export const messageKinds = { normal, warning }
export type MessageKind = typeof normal
