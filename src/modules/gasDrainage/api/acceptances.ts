import { path } from '@/common/request/service'
import type { ApprovalDecisionBody, ApprovalFlows } from './approvals'
import { type Figure, get, type Id, post, type Text } from './calls'
import type { HoleEntry } from './drilling'

export interface WorkFace {
  value?: Text
  /** How many of its holes wait to be accepted. */
  number?: Figure
}
export interface AcceptanceSite {
  drillSite?: Text
  holeParameters?: HoleEntry[] | null
}

/** A hole as it was designed, reported, recognised in its videos and accepted; in metres and degrees. */
export interface AcceptanceRecord {
  workname?: Text
  holeNo?: Figure
  holeDistance?: Figure
  holeAzimuth?: Figure
  holeObliquity?: Figure

  reportHoleDistance?: Figure
  reportHoleAzimuth?: Figure
  reportHoleObliquity?: Figure
  holeCondition?: Text
  constructionUnit?: Text
  constructionCaptain?: Text
  reportUserName?: Text
  reportClassName?: Text
  reportTime?: Text

  analysisHoleDistance?: Figure

  acceptanceHoleDistance?: Figure
  acceptanceOpinion?: Text
  acceptanceUserName?: Text
  acceptanceTime?: Text

  procedures?: DrillingWork[] | null
  tubeProcedure?: { tubeVideoUrl?: Text; videoList?: Text[] | null } | null
  sealingVideoUrl?: Text
  pressureImageUrl?: Text
  /** How many seconds each rod took. */
  poleTimeList?: { key?: Figure; value?: Figure }[] | null
}
/** One go at drilling the hole. */
export interface DrillingWork {
  id: Id
  /** Recognised afterwards, and not while it was drilled. */
  isHistory?: boolean | string | null
}

export interface LiveVideo {
  url?: Text
  mimeType?: Text
}
export interface DrillingVideo extends LiveVideo {
  /** One for each rod. */
  videoList?: Text[] | null
}

export const acceptanceCalls = {
  getVideoLiving: () => get<LiveVideo>(path`/mkwszc/api/video/living`),

  getWorkFaceList: () => get<WorkFace[]>(path`/mkwszc/api/tunnelInfo/listItem`),
  getHoleCheckList: (query: { isAcceptance: boolean; workName: string }) =>
    get<AcceptanceSite[]>(path`/mkwszc/api/drilling/acceptance/app/acceptance`, query),
  getHoleCheckDetail: (id: Id) => get<AcceptanceRecord>(path`/mkwszc/api/drilling/acceptance/${id}`),
  getHoleCheckApproval: (id: Id) => get<ApprovalFlows>(path`/cpds-approving/api/approving/${id}`),
  getDrillHoleVideoList: (workId: Id) => get<DrillingVideo>(path`/mkwszc/api/drilling/acceptance/video/${workId}`),

  postDrillingAcceptanceApproved: (body: ApprovalDecisionBody) =>
    post(path`/mkwszc/api/drilling/acceptance/approved`, body),
  postDrillingAcceptanceRefuse: (body: ApprovalDecisionBody) =>
    post(path`/mkwszc/api/drilling/acceptance/refuse`, body),
}
