/*
 * Reads geophysical reports, as a page for one face and result or singly by id; nothing here
 * changes them.
 */
import { path } from '@/common/request/service'
import { type ExplorationFile, type Figure, get, type Id, type PageCall, type Paged, type Text } from './calls'

/** What a survey from the face told before anybody drilled. */
export interface GeophysicalReport {
  id: Id
  workName?: Text
  status?: Text
  company?: Text
  position?: Figure
  person?: Text
  equipment?: Text
  workTime?: Text
  detectionRange?: Figure
  methodChinese?: Text
  /** "正常" or "异常" */
  result?: Text
  represent?: Text
  fileDtos?: ExplorationFile[] | null
}

export const geophysicsCalls = {
  // Both filters must be given, and their names go into the query unchanged, along with
  // currentPage and pageSize.
  getGeophysicalReport: (asked: PageCall & Record<'tunnelId' | 'result', string>) =>
    get<Paged<GeophysicalReport>>(path`/zizavizuv/api/geophysicalReport`, asked),
  getGeophysicalReportDetail: (id: Id) => get<GeophysicalReport>(path`/zizavizuv/api/geophysicalReport/${id}`),
}
