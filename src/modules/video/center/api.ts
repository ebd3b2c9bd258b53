import { path, service } from '@/common/request/service'
import type { PageAnswer } from '@/components/lists/pagedList'
import { hosts } from './module'

const video = service(hosts.video)

type Figure = string | number | null

interface AreaQuery {
  logicTreeCode: string
  logicOrgId: string
}

/** How many mines send their video, and how much of it arrived on the last days. */
export interface VideoTransmission {
  centTransVo?: { abnormalCount?: Figure; normalCount?: Figure } | null
  chartModel?: {
    /** Values between 0 and 1. */
    series?: { data?: { label: string | number; value?: Figure }[] | null }[] | null
  } | null
}

interface MineCounts {
  csMineCodeNum?: Figure
  /** The number of mines whose video is connected. */
  csMineIndexNum?: Figure
}
export interface VideoRegion extends MineCounts {
  logicOrgId: string | number
  orgName?: string | null
}
export interface VideoAccess {
  /** Whether the area is divided into regions. If not, its mines are listed. */
  haveOrg?: boolean | Figure
  indexInfoVo?: (MineCounts & { regionalIndexInfoVos?: VideoRegion[] | null }) | null
}

/** A mine with how many of its channels can be seen now, and how many can't. */
export interface VideoMine {
  orgCode: string | number
  csMineName?: string | null
  onlineNum?: Figure
  offlineNum?: Figure
}

export const videoApi = {
  getCentTransChartVo: (area: AreaQuery) =>
    video.get<VideoTransmission | null>(path`/rozuze3/center/video/info/getCentTransChartVo`, area),
  getRegionalIndexInfoAllVo: (area: AreaQuery) =>
    video.get<VideoAccess | null>(path`/rozuze3/center/video/info/getRegionalIndexInfoAllVo`, area),

  getVideoCameraPage: (query: AreaQuery & { csMineName?: string; current: number; size: string }) =>
    video.postPage<PageAnswer<VideoMine> | null>(path`/rozuze3/center/video/info/getVideoCameraPage`, query),
}
