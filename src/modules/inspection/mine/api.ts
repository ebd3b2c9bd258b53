import { appConfig } from '@/common/config/appConfig'
import { type CallOptions, path, service } from '@/common/request/service'
import { uploading } from '@/common/request/uploading'
import type { UploadedFile } from '@/components/form/fields'
import type { SortedDangers, StoredOpinion } from '@/modules/inspection/shared/buckets'
import type { CheckNode, DictionaryRow } from '@/modules/inspection/shared/dictionaries'
import { fileForm, type OnsiteRecord, type WritDanger } from '@/modules/inspection/shared/records'
import { hosts } from './module'

const wbjc = service(hosts.wbjc)
/** The login loads the dictionaries ahead; a screen that lacks one asks again, and tells it itself. */
const quiet: CallOptions = { doLoading: false, silent: true }

/** Stored files lie below the service's address. */
export const fileBase = () => appConfig.getHost(hosts.wbjc) ?? ''

export const wbjcDictApi = {
  loadAllDict: () => wbjc.get<DictionaryRow[]>(path`/vx-slen-c/slenDictSimple/getAllDictData`, undefined, quiet),
  loadCheckDict: () => wbjc.get<CheckNode[]>(path`/vx-slen-c/slenCheckItemTemplete/getCheckItemList`, undefined, quiet),
}

export const wbjcUploadApi = {
  /** Stores one file. */
  batchUpload: (file: File) => wbjc.post<UploadedFile>(path`/vx-slen-c/slenFile/uploadFile`, fileForm(file), uploading),
}

export interface InspectionRow {
  id: string
  onsiteCode: string
  createTime: string
  members: string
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
  operationAuth: (operationCode: string) =>
    wbjc.get<boolean>(path`/vx-slen-c/mineRoleOperationAuth/getOperationAuth`, { operationCode }),
}

/** A decision or an order as the mine reads it. */
export interface MineWrit {
  id?: string
  handCode?: string
  mineName?: string
  startDate?: string
  endDate?: string
  legalList?: { accidentId: string }[]
  hiddenAcindent?: string
  decisions?: string
  rectificationPeriod?: string
  accidentList?: WritDanger[]
  reviewOrg?: string
  litigationOrg?: string
  checkOrgName?: string
  personList?: { userName: string }[]
  corporationName?: string
  confirmTime?: string
}

export const wbjcBookApi = {
  detail: (id: string) => wbjc.get<OnsiteRecord>(path`/vx-slen-c/slenCheckUpOnsite/${id}`),
  /** The mine has read a writ. */
  submit: (book: { bookId?: string; bookType: string }) =>
    wbjc.get(path`/vx-slen-c/slenCheckUpMineOnsite/confirmBook`, book),
  reexamineInfo: (id: string) => wbjc.get<MineWrit>(path`/vx-slen-c/slenHandlingDecision/getSlenHdById`, { id }),
}

export const wbjcReexamineApi = {
  detail: (reexaminieId: string) =>
    wbjc.get<StoredOpinion>(path`/vx-slen-c/slenReexamineInfo/getReexaminieDetail`, { reexaminieId }),
}
