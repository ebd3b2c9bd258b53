import { field, moduleStore } from '@/common/store/moduleStore'
import { useAuthorization } from '@/modules/account/store'
import type { WarningFilter } from '../api'

/** What the history is narrowed to, from its search form until somebody leaves both. */
export const useHistoryFilter = moduleStore('TanshuiWarnings', {
  wranInfoParams: field('SET_WRAN_INFO_PARAMS', '' as WarningFilter | ''),
})

/** The levels of organisations with a single mine: they have no other mine to search for. */
const OF_ONE_MINE = ['L050', 'L999']
export const searchesMines = () => !OF_ONE_MINE.includes(useAuthorization().userInfo.OrgLevelKey ?? '')
