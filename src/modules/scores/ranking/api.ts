/*
 * Fetches the ranked mines and one mine's own rank in a single call.
 */
import { path, service } from '@/common/request/service'
import { hosts } from './module'

/** These statistics come from a server of the operator, which isn't part of the platform. */
const calls = service(hosts.usedRankLocation, { plain: true, doLoading: true })
type Figure = string | number | null

interface RankedMine {
  orgNameAltas?: string | null
  city?: string | null
  activeUserCount?: Figure
  accessCount?: Figure
}
export interface OwnRank extends RankedMine {
  orderNo?: Figure
}

/**
 * Days are written like "2026-12-23". A year is sent as "2026" in `startDate`, with `endDate`
 * empty.
 */
export interface RankQuery {
  searchType: 'day' | 'year'
  startDate: string
  endDate: string
}

/**
 * The fixed codes come after the spread query, so a query can't replace them.
 */
export const usedRankApi = {
  getMineActivation: (orgCode: string, query: RankQuery) =>
    calls.get<{ list?: RankedMine[] | null; detail?: OwnRank | null } | null>(
      path`/bsop-opa-business/mine/day-active/appDetail`,
      { orgCode, ...query, productCode: 'BS-PITMON-Stone-Owl', provinceCode: '140000' },
    ),
}
