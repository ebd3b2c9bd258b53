/*
 * Lists the entries of the module's home in a fixed order and ties some of them to a count:
 * `waiting` is the key under which the number is looked up in Counts.
 */
import type { PendingCounts } from '../api'

/**
 * Partial, because a count whose service has not answered is absent, which is not the same as 0.
 * `messages` is added to the service's own keys, as it sums both kinds of messages.
 */
export type Counts = Partial<Record<keyof PendingCounts | 'messages', number>>

/** Where the module's home leads, with the count that waits there. */
export const tiles: { text: string; icon: string; path: string; waiting?: keyof Counts }[] = [
  { text: '探水概况', icon: 'ditu', path: '/ts/survey/gis' },
  { text: '物探报告', icon: 'signal', path: '/ts/geophysical' },
  { text: '探水设计', icon: 'edit', path: '/ts/design', waiting: 'designNum' },
  { text: '探水计划', icon: 'calendar-dian', path: '/ts/plan', waiting: 'planNum' },
  { text: '探水验收', icon: 'seal', path: '/ts/acceptance', waiting: 'acceptanceNum' },
  { text: '探水分析', icon: 'chart', path: '/ts/drill', waiting: 'analysisNum' },
  { text: '探水台账', icon: 'book', path: '/ts/exploration' },
  { text: '掘进汇报', icon: 'digging', path: '/ts/tunnelingReport', waiting: 'excavationNum' },
  { text: '探水报表', icon: 'document', path: '/ts/info' },
  { text: '异常查询', icon: 'file-search', path: '/ts/abnormal' },
  { text: '探水视频', icon: 'video', path: '/ts/video' },
  { text: '消息中心', icon: 'bell', path: '/ts/normal', waiting: 'messages' },
  { text: '警告消息', icon: 'bell', path: '/ts/warnInfoIndex', waiting: 'warnNum' },
]
