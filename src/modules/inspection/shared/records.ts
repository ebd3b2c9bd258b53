import { isTrue } from '@/common/utils/isTrue'
import { longNumbersAsText } from '@/common/utils/longNumbers'
import type { UploadedFile } from '@/components/form/fields'
import type { StoredItem } from './checkItems'

/** What an inspection found in one mine, as the service keeps it. */
export interface OnsiteRecord {
  id?: string
  status?: number
  onsiteCode?: string
  planId?: string
  mineCode?: string
  mineName?: string
  address?: string
  corporationName?: string
  duty?: string
  phone?: string
  principalName?: string
  startDate?: string
  endDate?: string
  checkOrgId?: string
  checkOrgName?: string
  createUserName?: string
  recorderId?: string
  recorderName?: string
  planPersonList?: { userId: string; userName: string }[]
  examinePlace?: string
  planItemList?: StoredItem[]
  opinion?: string
  remark?: string
}

/** A hidden danger as a writ names it, with what the mine did about it and what the inspectors say to that. */
export interface WritDanger {
  id: string
  indexNum?: number
  accidentContent?: string
  hiddenTrouble?: string | number
  itemType?: string
  itemDomain?: string
  questionSite?: string
  onsiteTime?: string
  discovererName?: string
  accidentFile?: string
  rectifyMeasure?: string
  deptName?: string
  accomplisherName?: string
  accomplishTime?: string
  itemFile?: string
  /** Whether the inspectors refused what the mine did. */
  refuse?: boolean | string
  reexamineUser?: string
  remark?: string
}

/** A decision or an order as the service keeps it. */
export interface StoredWrit {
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

export const isRefused = ({ refuse }: WritDanger) => isTrue(refuse)

/**
 * Records hold their files as JSON text. Without files the text may be missing, empty or `""`. In a mine's own photos
 * the id is called `fileId`.
 */
export function filesOf(text: string | undefined): UploadedFile[] {
  try {
    const files = JSON.parse(longNumbersAsText(text || '[]'))
    return Array.isArray(files) ? files.map(({ fileId, ...file }) => ({ ...file, id: file.id ?? fileId })) : []
  } catch {
    return []
  }
}
