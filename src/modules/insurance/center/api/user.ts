/*
 * Loads the user's own data and, for a chosen area, an insurer's counts of mines, services and
 * risks.
 */
import { type Bare, type CallOptions, path } from '@/common/request/service'
import type { AreaSearchList } from '@/modules/insurance/shared/regions'
import type { ZovUserInfo } from '@/modules/insurance/shared/user'
import { type Figure, zov } from './calls'

/** What an insurer has to do with the mines of a region. */
export type InsurerFigures = Partial<
  Record<
    | 'mineNum'
    | 'insuredMineCount'
    | 'coverage'
    | 'yearSerNum'
    | 'monthSerNum'
    | 'weekSerNum'
    | 'riskCountTotal'
    | 'riskCountResolve'
    | 'riskCountNotResolve',
    Figure
  >
>

export const zovUserApi = {
  // The undefined holds the place of the query, since the options come third.
  getUserInfo: () =>
    zov.get<ZovUserInfo>(path`/zarov-app/weChatAuthorize/getUserInfoNew`, undefined, {
      loadingMsg: '首页信息加载中...',
    }),
  // Callers may pass call options of their own; without them, undefined goes through.
  getInsureStatis: (area: AreaSearchList, own?: CallOptions) =>
    zov.get<Bare<InsurerFigures | null>>(path`/zarov-app/insureCompanyInfo/statisInsureSerInfo`, area, own),
}
