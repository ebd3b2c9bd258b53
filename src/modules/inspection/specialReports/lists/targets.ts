/*
 * Maps each kind of report to the address of its empty form and to the one a list row opens. Kinds
 * 3 to 5 use one path for both, while 1 and 2 choose their own paths and queries.
 */
import type { RouteLocationRaw } from 'vue-router'
import { REPORT_STATUS, type ReportCode } from '@/modules/inspection/shared/reports'
import type { PushItem } from '../api'

interface Targets {
  fresh: RouteLocationRaw
  /** What a tap on a row opens. Some rows open nothing. */
  stored: (item: PushItem, mayWrite: boolean) => RouteLocationRaw | undefined
}

const WRITE = '1'

/** The same screen for new and stored reports. The address says whether the user may write. */
const oneScreen = (path: string): Targets => ({
  fresh: { path, query: { type: WRITE } },
  // For a reader `type` is left out altogether, since spreading `false` adds no key.
  stored: ({ pushId: id, status }, mayWrite) => ({
    path,
    query: { id, status, ...(mayWrite && { type: WRITE }) },
  }),
})

const { open, submitted, refused, confirmed } = REPORT_STATUS

export const targets: Record<ReportCode, Targets> = {
  1: {
    fresh: '/specReportDig/edit',
    // A writer corrects an open or refused report and looks at a submitted or confirmed one; in
    // another status his row opens nothing. A reader gets the details whatever the status.
    stored: ({ pushId: id, reportDate, status }, mayWrite) => {
      const has = (...list: number[]) => list.includes(Number(status))
      if (mayWrite && has(open, refused)) return { path: '/specReportDig/put', query: { id, reportDate } }
      if (mayWrite && !has(submitted, confirmed)) return undefined
      return { path: '/specReportDig/detail', query: { id, reportDate, status } }
    },
  },
  2: {
    fresh: '/specReportFireDevice/new',
    stored: ({ pushId: id, reportDate, status }, mayWrite) => ({
      path: '/specReportFireDevice/edit',
      query: { id, status, reportDate, jumpType: 'editpage', permission: String(mayWrite) },
    }),
  },
  3: oneScreen('/specReportEmploy/edit'),
  4: oneScreen('/specReportElecConsume/edit'),
  5: oneScreen('/downholePerson/edit'),
}
