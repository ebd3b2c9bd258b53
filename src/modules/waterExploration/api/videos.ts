import { path } from '@/common/request/service'
import { type Figure, get, type Id, type Text } from './calls'
import type { TunnelOption } from './workFaces'

/** The hole that a video shows. */
export interface VideoHoleInfo {
  holeNo?: Figure
  surveyWaterMileage?: Figure
  surveyWaterDate?: Text
  analysisHoleDistance?: Figure
  holeClassNumValue?: Text
  holeOrgName?: Text
  startDrillTime?: Text
  endDrillTime?: Text
  holeAzimuth?: Figure
  holeAzimuthUrl?: Text
  holeObliquity?: Figure
  holeObliquityUrl?: Text
}
export interface ExplorationVideo {
  /** A full address, or a path at the service. */
  videoUrl?: Text
  mimeType?: Text
  drainData?: VideoHoleInfo | null
}
export interface MileageVideoGroup {
  surveyWaterMileage?: Figure
  videoItems?: ExplorationVideo[] | null
}
export interface VideoHistory {
  workName?: Text
  historyVideoItems?: MileageVideoGroup[] | null
}

export interface VideoTunnel {
  workName?: Text
  tunnelId: Id
  /** A mileage here is a text: "420米处". */
  children?: { id: Id; surveyWaterMileage?: Text }[] | null
}

export interface LedgerHoleVideo {
  holeNo?: Figure
  height?: Figure
  holeObliquity?: Figure
  holeAzimuth?: Figure
  holeDistance?: Figure
  fullVideoUrl?: Text
  /** A video for each rod, in their order. */
  urls?: Text[] | null
}

export interface AnalysisVideoSet {
  drillFullVideo?: Text
  drillLength?: Figure
  drillNum?: Figure
  machineType?: Text
  videoDrilling?: { sortOrder?: Figure; videoUrl?: Text }[] | null
}

export const videoCalls = {
  /** Without a tunnel, the service chooses the one with the newest videos. */
  getLastVideo: (tunnelId: Id = '') =>
    get<VideoHistory>(path`/zizavizuv/api/video/historyByWorkNameNotEmpty`, { tunnelId }),
  /** The second slash belongs to the path: the service expects it. */
  gettunnels: () => get<TunnelOption[]>(path`/zizavizuv//api/tunneldesign/gettunnels`),
  getVideoList: () => get<VideoTunnel[]>(path`/zizavizuv/api/video/mileageTree`),
  getHistoryByWorkName: (tunnelId: Id) => get<VideoHistory>(path`/zizavizuv/api/video/historyByWorkName`, { tunnelId }),
  getVideoInformationById: (drainId: Id) => get<LedgerHoleVideo[]>(path`/zizavizuv/api/video/information`, { drainId }),
  getVideoChart: (acceptanceCheckId: Id) =>
    get<{ videoList?: AnalysisVideoSet | null }>(path`/zizavizuv/api/video/chart`, { acceptanceCheckId }),
}
