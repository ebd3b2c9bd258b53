import { tell } from '@/common/dialog'
import { unwrap } from '@/common/request/unwrap'
import { backOr } from '@/common/router/backOr'
import { router } from '@/common/router/router'
import { isTrue } from '@/common/utils/isTrue'
import { lookForSent } from '@/components/form/lookForSent'
import type { Trial } from '@/components/form/storeOnce'
import { useAuthorization } from '@/modules/account/store'
import { type ReportCode, reportKind } from '@/modules/inspection/shared/reports'
import { type PushItem, specialReportApi } from '../api'
import { targets } from '../lists/targets'

export const reportedAlready = (code: ReportCode) => (reportKind(code).period === 'month' ? '该月已汇报' : '该天已汇报')

/** No mine has as many reports of one kind. */
const ALL = 9999

/** The reports that the user himself has submitted for a day or month. */
async function ownReports(code: ReportCode, period: string) {
  if (!isTrue(await unwrap(specialReportApi.getReportExistJudge(period, code)))) return []
  const page = await unwrap(specialReportApi.getPushItemListPage({ type: code, current: 1, size: ALL }))
  const { realname = '' } = useAuthorization().userInfo.userDTO ?? {}
  const reports = page?.records ?? []
  return reports.filter(({ reportDate, createUser }) => reportDate?.startsWith(period) && createUser === realname)
}

/**
 * How to submit the report of a `period`. The service takes one report for each period, and refuses another until the
 * first is taken back. A report without a period replaces the one before. After a lost answer its writer may choose
 * another period, so the `draft` of a new report keeps all that it was sent for.
 */
export function submission(
  code: ReportCode,
  period: string | undefined,
  submit: () => Promise<unknown>,
  draft: { sent?: string[] } = {},
): Trial<PushItem['pushId']> {
  let own: PushItem[] = []
  const findOwn = period ? lookForSent(draft, period, (sent) => ownReports(code, sent)) : async () => []
  return {
    async look() {
      own = await findOwn()
      return own.map(({ pushId }) => pushId)
    },
    async send() {
      await submit()
      return undefined
    },
    async edited(stored) {
      const report = own.find(({ pushId }) => pushId === stored)
      await tell(`${report?.reportDate}的汇报已按先前填写的内容提交。如需修改，请先撤回。`)
      await backOr(reportKind(code).list)
      const target = report && targets[code].stored(report, true)
      if (target) await router.push(target)
      throw new Error(reportedAlready(code))
    },
  }
}
