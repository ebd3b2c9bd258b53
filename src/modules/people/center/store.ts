import { field, moduleStore } from '@/common/store/moduleStore'
import { notKept } from '@/components/lists/keptState'

/** What narrows the list of mines when a figure opens it. */
export interface PersonMineListQuery {
  logicOrgId?: string
  personLimitNum?: number
  isOverAllowed?: boolean
  isNoLeader?: boolean
  isOverArea?: boolean
  /** Where the list leads back to when there is no step back. */
  backName?: string
}

/** People who were underground in a time, or their alarms. */
export interface HistoryPersonQuery {
  /** 1 for alarms. */
  isAlarmSearch?: 0 | 1
  psName?: string
  psDuty?: string
  alarmType?: string
  className?: string
  classCode?: string
  /** To the minute. */
  sdate?: string
  /** To the minute. */
  edate?: string
}

export const usePersonCenter = moduleStore('PersonCenter', {
  /** What the home showed when something deeper was opened. */
  indexData: field('SET_INDEX_DATA', notKept),
  /** What the list of mines showed when something deeper was opened. */
  mineListData: field('SET_MINE_LIST_DATA', notKept),
  fromOnePicRouterQuery: field('SET_FROM_ONE_PIC_ROUTEER_QUERY', {} as PersonMineListQuery),
  /** The last search in the history of a mine. */
  hisPersonSearch: field('SET_HIS_PERSON_SEARCH', {} as HistoryPersonQuery),
  /** The tab of the last search. */
  searchTabActive: field('SET_SEARCH_TAB_ACTIVE', 0),
})
