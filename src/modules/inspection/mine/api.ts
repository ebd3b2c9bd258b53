/*
 * Binds the mine's side of the inspection requests to one service, whose address is configured
 * under `hosts.wbjc`. Requests that inspectors make too come from `inspectionCalls`; they are
 * built once into `calls` and handed out in small objects for dictionaries, uploads, writs and
 * opinions. The mine's own lists, applications and confirmations are written out here with `wbjc`.
 */
import { appConfig } from '@/common/config/appConfig'
import { path, service } from '@/common/request/service'
import type { SortedDangers } from '@/modules/inspection/shared/buckets'
import { inspectionCalls, operationAuth } from '@/modules/inspection/shared/calls'
import { hosts } from './module'

const wbjc = service(hosts.wbjc)
const calls = inspectionCalls(wbjc)

/** Stored files lie below the service's address. */
export const fileBase = () => appConfig.getHost(hosts.wbjc) ?? ''

export const wbjcDictApi = {
  loadAllDict: calls.dictionaries,
  loadCheckDict: calls.checkItems,
}

export const wbjcUploadApi = {
  batchUpload: calls.storeFile,
}

export interface InspectionRow {
  id: string
  onsiteCode: string
  createTime: string
  members: string
  /**
   * May be a number or text, so a strict comparison with only one of them can miss.
   */
  confirmed: number | string
  reexamineed?: string
}

export interface InspectionWrit {
  id: string
  writType: string
  writCode: string
  confirmStatus?: string
}

/** An inspection of the mine: its writs, and its hidden dangers by how far they have come. */
export interface Inspection extends SortedDangers {
  onsiteCode: string
  createTime: string
  nameList: string
  writVoList?: InspectionWrit[]
  rectificationPeriod?: string
}

export const wbjcOnsiteApi = {
  list: (page: { current: number; size: number; type: string }) =>
    wbjc.get<{ records?: InspectionRow[]; total: number }>(
      path`/vx-slen-c/slenCheckUpMineOnsite/getOnsiteListMineSide`,
      page,
    ),
  detail: (onsiteId: string) =>
    wbjc.get<Inspection>(path`/vx-slen-c/slenCheckUpMineOnsite/getBooksByOnsiteForMine`, { onsiteId }),
  submitApply: (rectification: object) => wbjc.post(path`/vx-slen-c/slenCheckUpMineOnsite/submitApply`, rectification),
  rebackApply: (decisionItemId: string) =>
    wbjc.get(path`/vx-slen-c/slenCheckUpMineOnsite/rebackApply`, { decisionItemId }),
  // The inner call is the imported function, not this property, so it doesn't call itself.
  operationAuth: (operationCode: string) => operationAuth(wbjc, operationCode),
}

/**
 * `detail` reads an inspection record, but `reexamineInfo` reads a decision or an order. The
 * opinion after a re-examination comes from `wbjcReexamineApi`.
 */
export const wbjcBookApi = {
  detail: calls.record,
  /** The mine has read a writ. */
  submit: (book: { bookId?: string; bookType: string }) =>
    wbjc.get(path`/vx-slen-c/slenCheckUpMineOnsite/confirmBook`, book),
  reexamineInfo: calls.writ,
}

export const wbjcReexamineApi = {
  detail: calls.opinion,
}
