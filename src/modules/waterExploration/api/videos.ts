import { path } from '@/common/request/service'
import { type Figure, get, type Text } from './calls'

export interface ExplorationVideo {
  /** A full address, or a path at the service. */
  videoUrl?: Text
  mimeType?: Text
}
export interface VideoHistory {
  workName?: Text
  historyVideoItems?: { surveyWaterMileage?: Figure; videoItems?: ExplorationVideo[] | null }[] | null
}

export const videoCalls = {
  /** Without a tunnel, the videos of the one that has the newest. */
  getLastVideo: (tunnelId = '') =>
    get<VideoHistory>(path`/zizavizuv/api/video/historyByWorkNameNotEmpty`, { tunnelId }),
}
