/*
 * Describes what the network service answers and offers the calls for it: the summary of one
 * system, two pages of mines and two rankings. The calls pass their query on unchanged to
 * `network`, which is bound to the module's host, and both pages go through `pageOf` to share one
 * answer type. Nothing is converted or checked here, so callers have to deal with missing and null
 * values.
 */
import { type Path, path, service } from '@/common/request/service'
import type { PageAnswer } from '@/components/lists/pagedList'
import type { SystemCode } from '@/modules/networking/shared/systems'
import { hosts } from './module'

const network = service(hosts.network)

type Text = string | null
/**
 * Figures may come as text, so they need converting before any sum: '5' + 1 would be '51'.
 */
type Figure = string | number | null

/** How many mines send their data, how many have stopped, and how many were never connected. */
export interface NetworkSummary {
  onlineCount?: Figure
  offlineCount?: Figure
  notConnected?: Figure
}

export interface SystemLinkState {
  statusCode?: Figure
  statusTime?: Text
}

/** How many mines send one system's data, and how many didn't on each day. */
export interface SystemSummary {
  summary?: NetworkSummary | null
  offlineChartData?: { day: string | number; count?: Figure }[] | null
}

interface NamedMine {
  orgCode: string | number
  orgName?: Text
}
/** A mine with the states of all its systems. */
export interface NetworkMineDetailRecord extends NamedMine {
  safe?: SystemLinkState | null
  person?: SystemLinkState | null
  video?: SystemLinkState | null
}
/** A mine with the state of one system. */
export interface NetworkMineRecord extends NamedMine, SystemLinkState {}

export interface NetworkRankingRow {
  id: string | number
  orgName?: Text
  offlineCount?: Figure
  onlineCount?: Figure
}
export interface MineOnlineRankingRow {
  orgName?: Text
  /** Between 0 and 1. */
  onlineRate?: Figure
  parentName?: Text
}

/**
 * Every query below contains an area, and both of its fields are required.
 */
export interface NetworkArea {
  logicOrgTreeCode: string
  logicOrgId: string
}
interface RankingQuery extends NetworkArea {
  timeRange: string
}

interface PageOf {
  current: number
  size: string | number
}

/**
 * `Row` can't be inferred from the arguments, so each call has to name it.
 */
const pageOf = <Row>(to: Path, query: PageOf) => network.postPage<PageAnswer<Row> | null>(to, query)

export const networkApi = {
  // `useSummaries` asks this once for each system and keeps the answers apart by `type`; an answer
  // with null data is shown there as a failure.
  loadSummaryByLogicTreeCodeAndLogicOrgIdAndType: (query: NetworkArea & { type: SystemCode }) =>
    network.get<SystemSummary | null>(
      path`/rozuze3/center/network/loadSummaryByLogicTreeCodeAndLogicOrgIdAndType`,
      query,
    ),

  pageNetworkMineDetailData: (query: NetworkArea & PageOf & { mineName?: string }) =>
    pageOf<NetworkMineDetailRecord>(path`/rozuze3/center/network/pageNetworkMineDetailData`, query),
  pageNetworkMineData: (query: NetworkArea & PageOf & { status: string; type: string }) =>
    pageOf<NetworkMineRecord>(path`/rozuze3/center/network/pageNetworkMineData`, query),

  listNetworkRankingData: (query: RankingQuery & { type: string }) =>
    network.post<NetworkRankingRow[] | null>(path`/rozuze3/center/network/listNetworkRankingData`, query),
  // Unlike in the ranking above, `type` may be left out here.
  listNetworkMineOnlineRankingData: (query: RankingQuery & { type?: string }) =>
    network.post<MineOnlineRankingRow[] | null>(path`/rozuze3/center/network/listNetworkMineOnlineRankingData`, query),
}
