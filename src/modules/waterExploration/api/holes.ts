/*
 * Follows drilled holes from their acceptance to the depth reports. The holes of an exploration
 * come first, by its id; each row then carries the ids under which details, rod reports and videos
 * are asked for. Depth appears in several versions, as reported, analysed and accepted, which are
 * kept in separate fields and not reconciled here.
 */
import { path } from '@/common/request/service'
import { type Figure, get, type Id, type PageCall, type Paged, type Text } from './calls'

/** A drilled hole with its acceptance. */
export interface HoleAcceptance {
  id: Id
  approveId?: Figure
  /**
   * Not interchangeable with id: the video call takes a holeDetailId, while the details and the
   * rod reports are asked for by an acceptance id.
   */
  holeDetailId?: Figure
  holeNo?: Figure
  status?: Text
  userName?: Text
  remark?: Text
  /** The accepted depth in metres. */
  holeDistance?: Figure
  /**
   * May be null, and has a holeDistance of its own beside the accepted one of the row, so take
   * care which of the two is read.
   */
  holeDetailDto?: {
    holeStatus?: Figure
    holeDistance?: Figure
    reportHoleDistance?: Figure
    analysisHoleDistance?: Figure
  } | null
}

export interface HoleDetail {
  planHoleDistance?: Figure
  holeAzimuth?: Figure
  holeObliquity?: Figure
  holeDiam?: Figure
  casingLength?: Figure
  casingDiam?: Figure
  reportHoleDistance?: Figure
  reportHoleAzimuth?: Figure
  /** A photo of the reading. */
  holeAzimuthUrl?: Text
  reportHoleObliquity?: Figure
  holeObliquityUrl?: Text
  coalAngle?: Figure
  holeStatus?: Figure
  holeCondition?: Text
  workOrgName?: Text
  height?: Figure
  reportUserName?: Text
  reportClassNumValue?: Text
  reportTime?: Text
  abnormalType?: Figure
  abnormalLocation?: Text
  analysisHoleDistance?: Figure
  holeDistance?: Figure
  remark?: Text
  userName?: Text
  checkTime?: Text
  approvalId?: Figure
}

/** What was reported of one drill rod. */
export interface HoleReportRow {
  poleNo?: Figure
  poleLength?: Figure
  abnormalType?: Figure
  abnormalName?: Text
  reportUserName?: Text
  reportTime?: Text
}

export interface HoleVideoInfo {
  videoUrl?: Text
  mimeType?: Text
  /** A video for each rod, in their order. */
  videoDrilling?: { videoUrl?: Text }[] | null
}

export interface HoleDepthAnalysis {
  holeNo?: Figure
  acceptanceId?: Figure
  holeDistance?: Figure
  reportHoleDistance?: Figure
  analysisHoleDistance?: Figure
  conclusionHoleDistance?: Figure
  remark?: Text
  holeStatus?: Figure
  systemAnalysis?: string[] | null
  /** In seconds. A rod that took no more than this stands out as too quick. */
  minTime?: Figure
  devTime?: Figure
  /** In seconds. A rod that took more than this stands out as too slow. */
  maxTime?: Figure
  /**
   * Two separate lists instead of one list of pairs, and either may be null. The limits above are
   * not symmetrical: with a minTime of 60 and a maxTime of 300, a rod of 60 seconds is too quick,
   * one of 300 is still in order and one of 301 is too slow.
   */
  poleDto?: { sortOrders?: Figure[] | null; times?: Figure[] | null } | null
}

export interface DrillholeReportRow {
  workName?: Text
  surveyWaterDate?: Text
  holeOrgName?: Text
  surveyWaterMileage?: Figure
  holeNo?: Figure
  deep?: Partial<
    Record<'designHoleDistance' | 'reportHoleDistance' | 'analysisHoleDistance' | 'checkHoleDistance', Figure>
  > | null
}
/**
 * The sums stand beside the page of rows, so pageOf doesn't fit: it would look for list at the top
 * and return no rows. Take contentOf, then rowsIn on drillholeDtos?.list.
 */
export interface DrillholeReport {
  designHoleDistanceSum?: Figure
  reportHoleDistanceSum?: Figure
  analysisHoleDistanceSum?: Figure
  checkHoleDistanceSum?: Figure
  drillholeDtos?: Paged<DrillholeReportRow> | null
}

export const holeCalls = {
  getHoledetailGetDrainId: (accountId: Id) =>
    get<HoleAcceptance[]>(path`/zizavizuv/api/holedetail/getDrainId/${accountId}`),
  getHoledetailDetails: (acceptanceId: Id) =>
    get<HoleDetail>(path`/zizavizuv/api/holedetail/details`, { acceptanceId }),
  getHoleDetailsReportByAcceptanceId: (acceptanceId: Id) =>
    get<HoleReportRow[]>(path`/zizavizuv/api/holeDetailsReport/${acceptanceId}`),
  getHoleDetailsVideoInfo: (holeDetailId: Id) =>
    get<HoleVideoInfo>(path`/zizavizuv/api/holedetail/videoInfo/${holeDetailId}`),
  getHoledetailGetPoleAndTimes: (drainId: Id) =>
    get<HoleDepthAnalysis[]>(path`/zizavizuv/api/holedetail/getPoleAndTimes`, { drainId }),
  // Sent with get, whatever the name says.
  postHoledetailGetAbnormalType: () =>
    get<{ key: Id; value: string }[]>(path`/zizavizuv/api/holedetail/getAbnormalType`),
  getDrillholeHoleOrgName: (
    { currentPage, pageSize }: PageCall,
    filter: Record<'startTime' | 'endTime' | 'workName' | 'holeOrgName' | 'tunnelId', string>,
  ) => {
    const { startTime, endTime, workName, holeOrgName, tunnelId } = filter
    // The page size goes out as "pagesize", in lower case, unlike in most calls of this folder.
    // Naming the fields one by one also keeps extra properties of the filter out of the query.
    return get<DrillholeReport>(path`/zizavizuv/api/drillhole/holeOrgName`, {
      currentPage,
      pagesize: pageSize,
      startTime,
      endTime,
      workName,
      holeOrgName,
      tunnelId,
    })
  },
}
