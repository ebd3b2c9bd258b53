import { type Bare, path, service } from '@/common/request/service'
import type { Envelope } from './answers'
import { hosts } from './module'

const tanshui = service(hosts.tanshuiHost)
const get = <T>(...call: Parameters<typeof tanshui.get>) => tanshui.get<Bare<Envelope<T>>>(...call)

type Text = string | null
type Figure = string | number | null

/** How much waits for the user. */
export type PendingCounts = Partial<
  Record<'designNum' | 'planNum' | 'excavationNum' | 'analysisNum' | 'acceptanceNum' | 'warnNum', Figure>
>

export interface ExplorationVideo {
  /** A full address, or a path at the service. */
  videoUrl?: Text
  mimeType?: Text
}
export interface VideoHistory {
  workName?: Text
  historyVideoItems?: { surveyWaterMileage?: Figure; videoItems?: ExplorationVideo[] | null }[] | null
}

export interface CoalSeam {
  coalLayerKey: string
  coalLayerName: string
}

export interface RoadwayMileages {
  roadway_id: string | number
  roadway_name: string
  list?: { mileage: string | number }[] | null
}

/** One exploration of a face at one mileage. */
export interface DrainAccount {
  id: string | number
  workName?: Text
  status?: Text
  surveyWaterMileage?: Figure
  /** A date and a time. */
  surveyWaterDate?: Text
  workOrgName?: Text
  classNoName?: Text
  userList?: { workUserName?: Text }[] | null
  checkPlanId?: Figure
  orgCode?: Figure
  /** Whether it has the document. */
  isAddStopNotice?: boolean | null
  isAddSurveyNotice?: boolean | null
  isAddAcceptanceCheck?: boolean | null
  isAddTransferDetection?: boolean | null
  isAddAllowableDriving?: boolean | null
}

export const tanshuiApi = {
  approvalselect: () => get<PendingCounts>(path`/zizavizuv/api/approvalselect`),
  getUserInfo: () => get<{ userDTO?: { id?: Figure } | null }>(path`/admin/user/info`),
  getNormalCount: () => get<Figure>(path`/admin/normalMessage/count`),
  getAlarmCount: () => get<Figure>(path`/admin/warnMessage/count`),
  /** Without a tunnel, the videos of the one that has the newest. */
  getLastVideo: (tunnelId = '') =>
    get<VideoHistory>(path`/zizavizuv/api/video/historyByWorkNameNotEmpty`, { tunnelId }),

  getCoalLayer: () => get<CoalSeam[]>(path`/zizavizuv/api/coalLayer`),
  /** The code under which the maps know the mine; it comes as the answer's message. */
  getBasicinfoGetChangeOrgCode: () => get<never>(path`/zizavizuv/api/basicinfo/getChangeOrgCode`),
  getBaseDataGetConfigRead: (orgcode: string) =>
    get<{ lat?: Figure; lon?: Figure }[]>(path`/gis/api/baseData/getConfig/read`, { orgcode }),
  getAnalysisWorkMileages: () => get<RoadwayMileages[]>(path`/zizavizuv/api/gis/getAnalysisWorkMileages`),

  getDrainaccount: (id: string | number) => get<DrainAccount>(path`/zizavizuv/api/drainaccount/${id}`),
}
