/*
 * Types and calls for the rescue service: an area's summary, pages of experts, teams and mines'
 * plans, and the details of one team. The paged calls go through `pageOf`, which posts the query
 * and types the rows; the others fetch with `get`. An answer may be null as a whole and nearly
 * each field may be missing, so screens have to allow for both.
 */
import type { CodedNode } from '@/common/request/codedDictionary'
import { type Path, path, service } from '@/common/request/service'
import type { PageAnswer } from '@/components/lists/pagedList'
import { hosts } from './module'

const rescue = service(hosts.rescue)

type Text = string | null
type Figure = string | number | null
interface Count {
  count?: Figure
}

export interface ExpertTypeCount {
  indexName?: Text
  indexNum?: Figure
  /**
   * May be a number, while `expertTypeCodes` in the query for experts takes strings alone: turn it
   * into text before asking with it.
   */
  indexCode?: string | number | null
}
export interface PlanCount extends Count {
  name?: Text
}
/** Who can come to the rescue in an area, and how many of its mines have planned for it. */
export interface RescueSummary {
  rescueTeams?: { all?: Count | null; daDui?: Count | null; duLiZhongDui?: Count | null } | null
  emergencyPlan?: {
    haveEmergencyPlanNum?: Figure
    noHaveEmergencyPlanNum?: Figure
    centCountDto?: PlanCount[] | null
  } | null
  expertType?: { expertNum?: Figure; expertTypeNum?: ExpertTypeCount[] | null } | null
}

export interface RescueExpert {
  expertName?: Text
  expertType?: Text[] | null
  phoneNumber?: Figure
  workPlace?: Text
  /** The region that he belongs to, in spite of the name. */
  qualityStandardLevel?: Text
}

export interface RescueTeam {
  /**
   * Needs turning into text as well before `getCentMkyjRescueTeamsInfoVo` can ask for the team's
   * details.
   */
  teamId: string | number
  teamName?: Text
  formedType?: Text
  serviceArea?: Text
  principalTel?: Figure
}

interface RescueEquipment {
  equipName?: Text
  num?: Figure
  modelType?: Text
  mainParameter?: Text
}
export interface RescueTeamDetail {
  teamName?: Text
  formedType?: Text
  totalPerson?: Figure
  qualityStandardLevel?: Text
  principalName?: Text
  principalMobile?: Figure
  principalTel?: Figure
  address?: Text
  administration?: Text
  updateTime?: Text
  centMkyjRescueEquipVos?: RescueEquipment[] | null
}

export interface MineEmergencyPlan {
  csMineName?: Text
  /** The number of plans for the whole mine. */
  zongheyuanNum?: Figure
  /** The number of plans for single dangers. */
  zhuanxiangyuanNum?: Figure
  /** 0 if the mine has no plan. */
  haveEmergencyPlan?: Figure
  teamName?: Text
  orgCodeName?: Text
}

/**
 * What every paged call sends. `current` is a number but `size` a string, and the calls pass both
 * on as they are.
 */
interface AreaPage {
  logicTreeCode: string
  logicOrgId?: string
  current: number
  size: string
}
interface PlanQuery extends AreaPage {
  planTypeCode?: string
  csMineName?: string
  areaName?: string
}

/**
 * `Row` can't be inferred from the arguments, so each call has to name it; nothing here compares
 * the rows that arrive with it.
 */
const pageOf = <Row>(to: Path, query: AreaPage) => rescue.postPage<PageAnswer<Row> | null>(to, query)

export const rescueDictApi = {
  // The empty object holds the place of the query, so that the options for a quiet call arrive as
  // the third argument.
  getExpertDictSimple: () =>
    rescue.get<CodedNode[] | null>(
      path`/rozuze3/center/Rescue/getExpertDictSimple`,
      {},
      { doLoading: false, silent: true },
    ),
}

export const rescueApi = {
  getCentMkyjRescueVo: (area: { logicTreeCode: string; logicOrgId: string }) =>
    rescue.get<RescueSummary | null>(path`/rozuze3/center/Rescue/getCentMkyjRescueVo`, area),

  getCentMkyjRescueExpertInfoVoPage: (query: AreaPage & { expertTypeCodes: string[] }) =>
    pageOf<RescueExpert>(path`/rozuze3/center/Rescue/getCentMkyjRescueExpertInfoVoPage`, query),
  getCentMkyjRescueTeamsVo: (query: AreaPage & { formedTypeCode: string }) =>
    pageOf<RescueTeam>(path`/rozuze3/center/Rescue/getCentMkyjRescueTeamsVo`, query),
  getCentMkyjRescueTeamsInfoVo: (teamId: string) =>
    rescue.get<RescueTeamDetail | null>(path`/rozuze3/center/Rescue/getCentMkyjRescueTeamsInfoVo`, { teamId }),
  getCentMkyjEmergencyPlanQuery: (query: PlanQuery) =>
    pageOf<MineEmergencyPlan>(path`/rozuze3/center/Rescue/getCentMkyjEmergencyPlanQuery`, query),
}
