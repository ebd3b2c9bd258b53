/*
 * Describes the insurer's experts and fetches them as a list, as one expert's file and as
 * statistics. A row's `uuid` leads to the file, which names its fields differently: `expert_name`
 * in the list is `expertName` there.
 */
import { type Bare, path } from '@/common/request/service'
import type { AreaSearchList } from '@/modules/insurance/shared/regions'
import { type Figure, type Id, type Text, zov } from './calls'
import type { Lettered } from './choices'

export interface Expert {
  uuid: Id
  expert_name?: Text
  photoUrl?: Text
  /** 1 for who is in post. */
  postState?: Figure
}

/** A time at a firm. */
export interface Employment {
  /**
   * Every part of an employment may be absent or null, the end date included.
   */
  workDateStart?: Text
  workDateEnd?: Text
  companyName?: Text
  department?: Text
  position?: Text
  workTasks?: Text
}

export interface ExpertFile {
  expertName?: Text
  /** In each, the address of a picture follows a comma. */
  photosList?: Text[] | null
  postState?: Figure
  sex?: Text
  age?: Figure
  serviceArea?: Text
  expertServiceScore?: Figure
  comparisonValue?: Figure
  /** The service spells it with three m. */
  commmentTimes?: Figure
  serviceTimes?: Figure
  serviceMineCounts?: Figure
  newRiskCounts?: Figure
  confirmRiskCounts?: Figure
  writeOffRiskCounts?: Figure
  expertPhone?: Figure
  wechatPhoneNum?: Figure
  expertEdu?: Text
  expertTitle?: Text
  expertType?: Text
  expertSpecia?: Text
  expertJob?: Text
  titlePhotos?: { url?: Text; photoExplain?: Text }[] | null
  expertWorkExperience?: Employment[] | null
  comment?: { serviceResult?: Figure; serviceContent?: Text }[] | null
}

/**
 * The four statistics share this shape, one entry for each group with its count, so the same code
 * can show them all.
 */
type Count = { expertItem?: Text; expertCount?: Figure }
export type ExpertStatistics = Partial<
  Record<'expertEduList' | 'expertAgeList' | 'expertTypeList' | 'expertTitleList', Count[] | null>
>

export const zovExpertApi = {
  // Answers in groups by letter, and both a group's title and its rows may be missing. The area
  // may be partial here, whereas the statistics need a whole one.
  getExpertList: (query: Partial<AreaSearchList> & Record<string, string>) =>
    zov.get<Bare<Lettered<Expert> | null>>(path`/zarov-app/infExpert/infExpertListOrderByInitial`, query),
  getExpertDetail: (uuid: Id) => zov.get<ExpertFile | null>(path`/zarov-app/infExpert/detail`, { uuid }),
  getExpertStatic: (area: AreaSearchList) =>
    zov.get<Bare<ExpertStatistics | null>>(path`/zarov-app/expertStatistics/getStatisticsData`, area),
}
