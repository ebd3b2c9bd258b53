import { ask } from '@/common/dialog'
import { unwrap } from '@/common/request/unwrap'
import { backOr } from '@/common/router/backOr'
import { useAction } from '@/components/useAction'
import { type ReportCode, reportKind } from '@/modules/inspection/shared/reports'
import { specialReportApi } from '../api'

/** Takes a submitted report back, which leads to the list; where that is refused the report stays as it is. */
export function useWithdrawal(code: ReportCode, id: string, failure = '加载失败') {
  const { run } = useAction()
  return () =>
    run(async () => {
      if (!(await ask({ message: '请确认是否撤回' }))) return
      await unwrap(specialReportApi.putWithdraw(id), failure)
      backOr(reportKind(code).list)
    })
}
