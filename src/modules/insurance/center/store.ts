import { unwrap } from '@/common/request/unwrap'
import { currentSession } from '@/common/session'
import { field, local, moduleStore } from '@/common/store/moduleStore'
import { notKept } from '@/components/lists/keptState'
import type { AreaSearchList } from '@/modules/insurance/shared/regions'
import type { ZovUserInfo } from '@/modules/insurance/shared/user'
import { zovUserApi } from './api/user'
import { centerInsurance } from './module'

export type { ZovUserInfo }

/** What a list is narrowed by from elsewhere. */
type HandOver = Record<string, string>

export const useZarov = moduleStore(
  'ZAROV',
  {
    zov_userInfo: field('SET_ZOV_INFO', {} as ZovUserInfo, local(centerInsurance, 'zovUserInfo')),
    /** The user's own region, by which insurance lists are narrowed unless somebody chooses another. */
    search_area_data: field('SET_AREA_DATA', {} as Partial<AreaSearchList>),

    /** From a figure of the co-governance overview. */
    report_statics: field('SET_REPORT_STATICS', {} as HandOver),
    /** From a figure of an insurance home or of the statistics. */
    home_statics_search: field('SET_HOME_STATICS', {} as HandOver),

    // `_kept` is what a list showed when it opened a record, `_searchData` what it was last searched for.
    server_kept: field('SET_SERVER_KEPT', notKept),
    server_searchData: field('SET_SERVER_SEARCH', {} as HandOver),
    /** The list of mines, each with how many hidden dangers it has. */
    risk_kept: field('SET_RISK_KEPT', notKept),
    risk_searchData: field('SET_RISK_SEARCH', {} as HandOver),
    /** The mines behind a figure of the co-governance overview. */
    risk_report_kept: field('SET_RISK_REPORT_KEPT', notKept),
    /** The hidden dangers of one mine. */
    risk_mine_kept: field('SET_RISKMINE_KEPT', notKept),
    /** Forgotten whenever the list is opened anew. */
    risk_mine_searchData: field('SET_RISKMINE_SEARCH', {} as HandOver),
    expert_kept: field('SET_EXPERT_KEPT', notKept),
    expert_searchData: field('SET_EXPERT_SEARCH', {} as HandOver),
    accident_kept: field('SET_ACCIDENT_KEPT', notKept),
    accident_searchData: field('SET_ACCIDENT_SEARCH', {} as HandOver),
    policy_kept: field('SET_POLICY_KEPT', notKept),
    policy_searchData: field('SET_POLICY_SEARCH', {} as HandOver),
    claims_kept: field('SET_CLAIMS_KEPT', notKept),
    claims_searchData: field('SET_CLAIMS_SEARCH', {} as HandOver),
  },
  (store) => {
    let running: { token?: string; answer: Promise<void> } | undefined
    async function load() {
      store.SET_ZOV_INFO((await unwrap(zovUserApi.getUserInfo(), '首页信息失败', { ownText: true })) ?? {})
    }
    /** The lists that have a search, with their setters. */
    const searched = {
      orders: { keep: store.SET_SERVER_KEPT, search: store.SET_SERVER_SEARCH },
      dangerCounts: { keep: store.SET_RISK_KEPT, search: store.SET_RISK_SEARCH },
      dangers: { keep: store.SET_RISKMINE_KEPT, search: store.SET_RISKMINE_SEARCH },
      experts: { keep: store.SET_EXPERT_KEPT, search: store.SET_EXPERT_SEARCH },
      accidents: { keep: store.SET_ACCIDENT_KEPT, search: store.SET_ACCIDENT_SEARCH },
      policies: { keep: store.SET_POLICY_KEPT, search: store.SET_POLICY_SEARCH },
      claims: { keep: store.SET_CLAIMS_KEPT, search: store.SET_CLAIMS_SEARCH },
    }
    /** No earlier search may narrow the list that a figure or a tile opens. */
    function forgetSearches() {
      for (const { search } of Object.values(searched)) search({})
    }
    return {
      /** Whoever asks while it is on its way gets the same answer, but not the next user. */
      getZovUserInfo() {
        const token = currentSession()?.accessToken
        if (!running || running.token !== token) {
          const own: typeof running = { token, answer: load() }
          const forget = () => {
            if (running === own) running = undefined
          }
          own.answer.then(forget, forget)
          running = own
        }
        return running.answer
      },
      /** New search words begin their list afresh. */
      searchFor(list: keyof typeof searched, words: HandOver) {
        const { keep, search } = searched[list]
        keep(notKept)
        search(words)
      },
      openFromOverview(filter: HandOver) {
        store.SET_HOME_STATICS({})
        store.SET_REPORT_STATICS(filter)
        forgetSearches()
      },
      /** A home's tile opens the whole list. */
      openFromHome(filter: HandOver = {}) {
        store.SET_REPORT_STATICS({})
        store.SET_HOME_STATICS(filter)
        forgetSearches()
      },
    }
  },
)
