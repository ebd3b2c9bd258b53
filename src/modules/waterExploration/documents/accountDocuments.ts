import { appConfig } from '@/common/config/appConfig'
import { isTrue } from '@/common/utils/isTrue'
import type { DrainAccount, ExplorationFile } from '../api'
import { hosts } from '../module'
import { type ExplorationDocument, fileDocument } from './openDocument'

/** Notices that the service writes itself, about the plan of an exploration or about its account. */
const notices = {
  停止掘进通知单: { noticeType: 'stopTunnelingNotice', about: 'checkPlanId' },
  探水作业通知单: { noticeType: 'tanshuiNotice', about: 'checkPlanId' },
  允许掘进通知单: { noticeType: 'allTunnelingNotice', about: 'id' },
} as const

/** What the report service prints; some templates have to be told where the data are. */
const reports = {
  探水钻孔验收表: { template: 'TFS_AcceptanceCheck.cpt', asksHost: true },
  安全确认移交表: { template: 'TFS_TransferDetection.cpt', asksHost: true },
  原始记录班报表: { template: 'primitive_class.cpt', asksHost: false },
} as const

const SUMMARY = '钻探工程总结'

type Notice = keyof typeof notices
type Report = keyof typeof reports
export type AccountDocument = Notice | Report | typeof SUMMARY

/** The fields that say whether an account has a document. Other documents are offered if they have an address. */
const flags: Partial<Record<AccountDocument, keyof DrainAccount>> = {
  停止掘进通知单: 'isAddStopNotice',
  探水作业通知单: 'isAddSurveyNotice',
  探水钻孔验收表: 'isAddAcceptanceCheck',
  安全确认移交表: 'isAddTransferDetection',
  允许掘进通知单: 'isAddAllowableDriving',
}
export const flaggedDocuments = Object.keys(flags) as AccountDocument[]

interface ReportCall {
  orgCode?: string | number | null
  /** When the user came to the screen. */
  time: number
}

export function reportLink(report: Report, id: DrainAccount['id'], { orgCode, time }: ReportCall) {
  const host = appConfig.getHost(hosts.tanshuiHost)
  if (!host) return null
  const { template, asksHost } = reports[report]
  const type = `cpds-wz/${encodeURIComponent(orgCode ?? '')}/${template}`
  const source = asksHost ? `&host=${host}` : ''
  return `${host}/CSLE_REPORT/GetReport?type=${type}${source}&drainId=${encodeURIComponent(id)}&t=${time}`
}

const isNotice = (title: AccountDocument): title is Notice => title in notices

/** One of the documents that explorations have, by the title under which it is known. */
export function accountDocument(title: AccountDocument, account: DrainAccount, call: ReportCall): ExplorationDocument {
  if (title === SUMMARY) {
    const summary = account.drillingEngineeringSummary as ExplorationFile | null | undefined
    return fileDocument(title, summary?.fileUrl)
  }
  if (!isNotice(title)) return fileDocument(title, reportLink(title, account.id, call))
  const { noticeType, about } = notices[title]
  return { title, screen: { path: '/ts/planNotice', query: { noticeType, dataId: String(account[about] ?? '') } } }
}

/** The documents that the account has, out of those with the given titles and in their order. */
export function documentsOf(account: DrainAccount, titles: AccountDocument[], call: ReportCall) {
  const has = (title: AccountDocument) => {
    const flag = flags[title]
    return !flag || isTrue(account[flag])
  }
  return titles.filter(has).map((title) => accountDocument(title, account, call))
}
