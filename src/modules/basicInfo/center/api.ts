/*
 * Gathers the requests for the statistics, the mine list, its dictionary and the single records,
 * all through one service bound to this module's host. The answers are typed as nullable, and so
 * are the lists inside them, so a caller has to allow for null at both levels.
 */
import type { CodedNode } from '@/common/request/codedDictionary'
import { path, service } from '@/common/request/service'
import { storedPictures } from '@/modules/basicInfo/shared/attachments'
import type { MineFilter } from '@/modules/basicInfo/shared/mineFilters'
import { type MineRecord, mineRecords } from '@/modules/basicInfo/shared/records'
import { hosts } from './module'

const calls = service(hosts.basicInfo)

export interface Area {
  logicTreeCode: string
  logicOrgId: string
}
/** The mines of an area are counted by one of their traits, or by one value of it. */
interface Counted extends Area {
  modelType: string
  indexType: string
}

/** A trait by which mines are counted, as the service knows it. */
export interface Title {
  dictCode: string
  dictName: string
}

/**
 * A figure may come as text, so it must be converted before it is compared or added: as texts, "9"
 * is greater than "10".
 */
type Figure = string | number | null

export interface Counts {
  csMineCodeNum?: Figure
  csMineIndexNum?: Figure
}

/**
 * A row has the same two counts as the answer for a whole area. Its `logicOrgId` may be a number
 * while `Area` wants text, so it has to be converted before it is used to ask for that area.
 */
export interface RegionRow extends Counts {
  orgName?: string | null
  logicOrgId?: string | number
}

export interface IndexRow {
  indexName?: string | null
  indexNum?: Figure
  indexCode?: string | number | null
}

/** Figures of an area, and whether it has others below it. */
export interface Statistics<Row> {
  haveOrg?: boolean | null
  indexInfoVo?: Row[] | null
}

export interface MineRow {
  csOrgCode?: string | number | null
  csMineName?: string | null
  csMineTypeName?: string | null
  csMineStateName?: string | null
  csGasLevelName?: string | null
  csMonitorAgencyName?: string | null
}

/**
 * Area, filters and page lie side by side in one flat object, so a new filter must not reuse the
 * name of a field of the area or the page.
 */
export interface MineQuery extends Area, MineFilter {
  current: number
  size: number
}

export const basicInfoStatisticsApi = {
  getTitle: () => calls.get<Title[] | null>(path`/rozuze3/center/coal/basic/getTitle`),
  getRegionalStatisticsInfo: (area: Area) =>
    calls.get<Counts | null>(path`/rozuze3/center/coal/basic/getRegionalStatisticsInfoVo`, area),
  getRegionalIndexInfoVoList: (counted: Counted) =>
    calls.get<Statistics<RegionRow> | null>(path`/rozuze3/center/coal/basic/getRegionalIndexInfoVoList`, counted),
  getIndexInfoVoList: (counted: Counted) =>
    calls.get<Statistics<IndexRow> | null>(path`/rozuze3/center/coal/basic/getIndexInfoVoList`, counted),
  getCentCorpBasicPage: (query: MineQuery) =>
    calls.postPage<{ records?: MineRow[] | null; total?: Figure } | null>(
      path`/rozuze3/center/coal/basic/getCentCorpBasicPage`,
      query,
    ),
}

export const basicInfoDictApi = {
  // There are no parameters to send, and undefined keeps their place in front of the options.
  loadDict: () =>
    calls.get<CodedNode[] | null>(path`/rozuze3/center/coal/basic/getCentCoalModelInfoVoList`, undefined, {
      doLoading: false,
      silent: true,
    }),
}

/**
 * `pictures` stands after the spread, so it would replace a member of the same name from
 * `mineRecords`.
 */
export const coalRecordApi = {
  ...mineRecords(calls),
  pictures: (record: MineRecord, group: string, category: string, failure: string) =>
    storedPictures(calls, record, group, category, failure),
}
