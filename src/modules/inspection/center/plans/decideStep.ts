import { tell } from '@/common/dialog'
import { listOf } from '@/common/request/unwrap'
import type { Trial } from '@/components/form/storeOnce'
import { useAuthorization } from '@/modules/account/store'
import { slencApprovalApi } from '../api'

/** The user's own decisions so far, each with its step and time. */
async function ownDecisions(id: string) {
  const steps = await listOf(slencApprovalApi.getApprovalTree(id), '审批失败')
  const { realname } = useAuthorization().userInfo.userDTO ?? {}
  return steps
    .filter(({ relevantPersonName, approvalResult }) => relevantPersonName === realname && approvalResult)
    .map(({ linkName, approvalResult, updateDate = '' }) => `${linkName}（${approvalResult}） ${updateDate}`)
}

/**
 * Decides on a plan or an application. If the answer to an earlier try got lost, that decision may count already. Then
 * none is sent: it would decide the next step, which may also be this user's.
 */
export async function decideStep(
  once: (trial: Trial<string>) => Promise<string | undefined>,
  id: string,
  decide: () => Promise<unknown>,
) {
  const earlier = await once({
    look: () => ownDecisions(id),
    async send(decided) {
      if (!decided) await decide()
      return decided
    },
  })
  if (earlier) await tell(`您先前的审批已经生效，本次没有再提交。\n${earlier}`)
}
