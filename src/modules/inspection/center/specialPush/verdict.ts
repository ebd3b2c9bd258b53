/*
 * Sends one verdict for the whole batch in a single request; the success toast appears only once
 * `unwrap` has let the answer through.
 */
import { unwrap } from '@/common/request/unwrap'
import { toast } from '@/common/toast'
import { REPORT_STATUS } from '@/modules/inspection/shared/reports'
import { slencSpecialPushApi } from './api'

/** Passes reports, or sends them back to their mines. */
export async function decide(ids: string[], passed: boolean) {
  const status = passed ? REPORT_STATUS.confirmed : REPORT_STATUS.refused
  await unwrap(slencSpecialPushApi.approveAll({ ids, status }), '审批失败', { ownReason: true })
  toast.success('审批成功')
}
