import { isTrue } from '@/common/utils/isTrue'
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
  /** The inspectors say no; comes as a flag or as text. */
  refuse?: boolean | string
  reexamineUser?: string
  remark?: string
}

export const isRefused = ({ refuse }: WritDanger) => isTrue(refuse)

/**
 * Records hold their files as JSON text; none at all may be no text, an empty one, or the JSON of an empty one. A mine's
 * own photos name their ids otherwise.
 */
export function filesOf(text: string | undefined): UploadedFile[] {
  try {
    const files = JSON.parse(text || '[]')
    return Array.isArray(files) ? files.map(({ fileId, ...file }) => ({ ...file, id: file.id ?? fileId })) : []
  } catch {
    return []
  }
}

/** The form in which the services take one file. */
export function fileForm(file: File) {
  const form = new FormData()
  form.append('file', file, file.name)
  form.append('dataSetId', 'nhyi')
  return form
}
