import type { CodedNode } from '@/common/request/codedDictionary'
import { path, service } from '@/common/request/service'
import type { PageAnswer } from '@/components/lists/pagedList'
import { hosts } from './module'

const accident = service(hosts.accident)
/** For what loads unseen, or where the screen itself shows that it loads. */
const silent = { doLoading: false }

type Text = string | null
type Figure = string | number | null

interface AccidentArea {
  logicTreeCode: string
  logicOrgId: string
}
export interface AreaYear extends AccidentArea {
  year: string
}

export interface AccidentChartModel {
  /** Only the first one counts: it holds the months. */
  series?: { data?: { label: string | number; value?: Figure }[] | null }[] | null
}

/** A year against the one before. */
export interface AccidentRateSummary {
  accidNum?: Figure
  accidNumDiffer?: Figure
  accidNumRate?: Figure
  csMineNum?: Figure
  csMineNumDiffer?: Figure
  csMineNumRate?: Figure
}

export interface AccidentTypeCount {
  indexName?: Text
  indexNum?: Figure
}

export interface AccidentRegionRow {
  orgName?: Text
  logicOrgId: string | number
  csMineCodeNum?: Figure
  csMineIndexNum?: Figure
  /** 1 for an area that has mines alone below it. */
  gradeContains?: Figure
}
export interface AccidentRegionList {
  indexInfoVo?: AccidentRegionRow[] | null
  /** Whether the area has others below it. */
  haveOrg?: boolean | null
}

/** A mine with its accidents of a year by their grade, the worst first. */
export interface AccidentMineRow {
  accidOrgName?: Text
  accidOrgCode: string | number
  accidNumYear?: Figure
  specialAccid?: Figure
  greatAccid?: Figure
  largerAccid?: Figure
  generalAccid?: Figure
}
interface AccidentMinePage extends PageAnswer<AccidentMineRow> {
  /** The accidents of all these mines, also those of further pages. */
  accidNum?: Figure
}

export interface AccidentRecord {
  accidOrgName?: Text
  accidTime?: Text
  accidType?: Text
  accidGrade?: Text
  orgName?: Text
  hurtCountAll?: Figure
  /** In units of 10,000 yuan. */
  preLosses?: Figure
  deathCount?: Figure
  injurieCount?: Figure
  woundCount?: Figure
  preCause?: Text
}

interface PageOf {
  current: number
  size: number
}
interface MineQuery extends AreaYear, PageOf {
  csMineName?: string
}
/** Text and lists of codes; what is left out narrows nothing. */
interface RecordQuery extends AccidentArea, PageOf {
  csMineCode: string
  startTime?: string
  endTime?: string
  accidTypeCodes?: string[]
  accidGradeCodes?: string[]
}

export const accidentApi = {
  getAccidYrar: () => accident.get<Figure[] | null>(path`/rozuze3/center/accident/info/getAccidYrar`, {}, silent),
  getDicMap: () => accident.get<CodedNode[] | null>(path`/rozuze3/center/accident/info/getDicMap`, {}, silent),

  getCentAccidentRateVo: (query: AreaYear) =>
    accident.get<AccidentRateSummary | null>(path`/rozuze3/center/accident/info/getCentAccidentRateVo`, query, silent),
  getAccidentChartModel: (query: AreaYear) =>
    accident.get<AccidentChartModel | null>(path`/rozuze3/center/accident/info/getAccidentChartModel`, query, silent),
  getIndexInfoVoList: (query: AreaYear) =>
    accident.get<AccidentTypeCount[] | null>(path`/rozuze3/center/accident/info/getIndexInfoVoList`, query, silent),
  getRegionalIndexInfoVoList: (query: AreaYear) =>
    accident.get<AccidentRegionList | null>(
      path`/rozuze3/center/accident/info/getRegionalIndexInfoVoList`,
      query,
      silent,
    ),

  getCentAccidentConditionPage: (query: MineQuery) =>
    accident.postPage<AccidentMinePage | null>(path`/rozuze3/center/accident/info/getCentAccidentConditionPage`, query),
  getCentAccidentInfoVoPage: (query: RecordQuery) =>
    accident.postPage<PageAnswer<AccidentRecord> | null>(
      path`/rozuze3/center/accident/info/getCentAccidentInfoVoPage`,
      query,
    ),
}
