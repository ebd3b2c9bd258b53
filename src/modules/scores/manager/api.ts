import { path, service } from '@/common/request/service'
import { hosts } from './module'

const calls = service(hosts.barmasterLocation)
type Text = string | null
type Figure = string | number | null

/** Penalty points from an inspection. */
export interface CheckScore {
  score?: Figure
  lawEnforcementDoc?: Text
  /** The ids of the document's pictures. */
  annex?: Text
  checkDeductionDtoList?: { checkupContent?: Text; deductionDesc?: Text }[] | null
}
interface AccidentScore {
  score?: Figure
  accidentTypeName?: Text
  accidentDesc?: Text
}

export interface ManagerRecord {
  licenseNum?: Text
  licenseEnd?: Text
  score?: Figure
  checkScoreList?: CheckScore[] | null
  accidentScoreList?: AccidentScore[] | null
}

/** The share of the province's managers who have this number of points. 12 means 12 or more. */
export interface PointShare {
  point?: Figure
  ratio?: Figure
}

export const barmasterApi = {
  getMineInfo: (query: { name: string; mineOrgCode: string }) =>
    calls.get<ManagerRecord | null>(path`/stoneowl-app/manager/managerCheckInfo`, query),
  getScoreCount: () => calls.get<PointShare[] | null>(path`/stoneowl-app/manager/scoreCount`),
  getScoreDetail: (annexIDs: string) =>
    calls.get<{ url?: Text }[] | null>(path`/stoneowl-app/manager/managerScoreDetail`, { annexIDs }),
}
