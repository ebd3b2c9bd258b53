import { field, moduleStore } from '@/common/store/moduleStore'
import { notKept } from '@/components/lists/keptState'
import type { ReportFilter, ReportMine } from './api'

/** What the screens on the way to a report hand on to each other. */
export const useRunReport = moduleStore('runReport', {
  /** The mines of the user's region, once the home has loaded them. */
  mineList: field('SET_MINELIST', undefined as ReportMine[] | undefined),
  /** What the report is asked for. */
  params: field('SET_PARAMS', undefined as ReportFilter | undefined),
  home: field('SET_KEEPQUERY', notKept),
  /** The fields of the search form, for the way back to it. */
  form: field('SET_FORM', notKept),
  search: field('SET_SEARCH', undefined as ReportFilter | undefined),
})
