import { path, service } from '@/common/request/service'
import { hosts } from './module'

const calls = service(hosts.barmasterLocation)
type Text = string | null
type Figure = string | number | null

/** Points for what an inspection has found. */
export interface CheckScore {
  score?: Figure
  lawEnforcementDoc?: Text
  /** The pictures of that document. */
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

/** Which share of the province's managers has so many points; 12 stands for more as well. */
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
