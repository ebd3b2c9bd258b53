import { type Bare, path, service } from '@/common/request/service'
import { fileForm } from '@/common/request/uploading'
import { DANGERS, ORDERS } from '@/modules/insurance/shared/addresses'
import type { BarePage } from '@/modules/insurance/shared/answers'
import { uploadOptions } from '@/modules/insurance/shared/uploads'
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
  getStatic: (query: Query) => zovMine.get<Bare<BarePage<unknown> | null>>(ORDERS, query),
  getRisk: (query: Query) =>
    zovMine.get<Bare<BarePage<{ diagnoseId?: string | number; mineIsResolve?: string | null }> | null>>(DANGERS, query),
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
  /** What their uploads have answered, the signature first. */
  applyPhotos: string[]
}

export const zovMineRiskApi = {
  batchUpload: (files: File[], flag: string, kind: 'sign' | 'prove', diagnoseId: string) =>
    zovMine.post<string>(
      path`/zarov-app/srvExpertDiagnose/minePhotoUpload`,
      fileForm(files, { flag, sign: kind, diagnoseId }),
      uploadOptions(kind),
    ),
  ResolveRisk: (application: Application) =>
    zovMine.put(path`/zarov-app/srvExpertDiagnose/editMineResolveRisk`, application),
}
