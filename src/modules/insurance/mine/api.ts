import { type Bare, path, service } from '@/common/request/service'
import type { BarePage } from '@/modules/insurance/shared/answers'
import { uploadForm, uploadOptions } from '@/modules/insurance/shared/uploads'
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
    zovMine.get<Bare<BarePage<{ diagnoseId?: string | number; mineIsResolve?: string | null }> | null>>(
      path`/zarov-app/srvExpertDiagnose/getRiskListByCondition`,
      query,
    ),
}

export const zovMineCommentApi = {
  addSerPlanComment: (comments: ExpertComment[]) =>
    zovMine.post(path`/zarov-app/serPlanComment/addSerPlanComment`, comments),
}

/** What a mine tells of a hidden danger that it has put right. */
export interface Application {
  /** The danger's number, not its id. */
  diagnoseId: string
  changeExplain: string
  /** By the references that their uploads have answered: the signature first. */
  applyPhotos: string[]
}

export const zovMineRiskApi = {
  batchUpload: (files: File[], flag: string, kind: 'sign' | 'prove', diagnoseId: string) =>
    zovMine.post<string>(
      path`/zarov-app/srvExpertDiagnose/minePhotoUpload`,
      uploadForm(files, flag, kind, ['diagnoseId', diagnoseId]),
      uploadOptions(kind),
    ),
  ResolveRisk: (application: Application) =>
    zovMine.put(path`/zarov-app/srvExpertDiagnose/editMineResolveRisk`, application),
}
