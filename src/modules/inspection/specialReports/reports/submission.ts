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

/** More than a mine has reports of one kind. */
const ALL = 9999

/** What the user himself has submitted of a day or month: nobody else's report counts as his. */
async function ownReports(code: ReportCode, period: string) {
  if (!isTrue(await unwrap(specialReportApi.getReportExistJudge(period, code)))) return []
  const page = await unwrap(specialReportApi.getPushItemListPage({ type: code, current: 1, size: ALL }))
  const { realname = '' } = useAuthorization().userInfo.userDTO ?? {}
  const reports = page?.records ?? []
  return reports.filter(({ reportDate, createUser }) => reportDate?.startsWith(period) && createUser === realname)
}

/**
 * How to submit the report of a `period`: the service has one of each, and refuses the next as long as that one isn't taken
 * back. What has no period replaces itself. After a lost answer its writer may choose another one, so the `draft` of a new
 * report keeps those for which it went out.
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
