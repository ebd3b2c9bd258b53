import { type Bare, path, service } from '@/common/request/service'
import type { BarePage } from '@/modules/insurance/shared/answers'
import { hosts } from './module'

const zovMine = service(hosts.zovMine)

/** How a mine rates one expert, with up to five stars. */
export interface ExpertComment {
  expertId: string
  expertName: string
  serviceId: string
  corpId: string
  corpName: string
  serviceAttitudeScore: number
  serviceQualityScore: number
  serviceContentScore: number
  serviceContent: string
}

type Query = Record<string, string | number>

export const zovMineStatApi = {
  getStatic: (query: Query) =>
    zovMine.get<Bare<BarePage<unknown> | null>>(path`/zarov-app/servicePlan/servicePlanPage`, query),
  getRisk: (query: Query) =>
    zovMine.get<Bare<BarePage<unknown> | null>>(path`/zarov-app/srvExpertDiagnose/getRiskListByCondition`, query),
}

export const zovMineCommentApi = {
  addSerPlanComment: (comments: ExpertComment[]) =>
    zovMine.post(path`/zarov-app/serPlanComment/addSerPlanComment`, comments),
}
