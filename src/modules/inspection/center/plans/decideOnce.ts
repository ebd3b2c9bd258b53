import { tell } from '@/common/dialog'
import { listOf } from '@/common/request/unwrap'
import type { Trial } from '@/components/form/storeOnce'
import { useAuthorization } from '@/modules/account/store'
import { slencApprovalApi } from '../api'

/** What the user himself has decided so far, in words that tell one step from the next. */
async function ownDecisions(id: string) {
  const steps = await listOf(slencApprovalApi.getApprovalTree(id), '审批失败')
  const { realname } = useAuthorization().userInfo.userDTO ?? {}
  return steps
    .filter(({ relevantPersonName, approvalResult }) => relevantPersonName === realname && approvalResult)
    .map(({ linkName, approvalResult, updateDate = '' }) => `${linkName}（${approvalResult}） ${updateDate}`)
}

/**
 * Decides on a plan or an application, unless an earlier decision counts whose answer got lost: another one would go to the
 * next step, which may be the same user's.
 */
export async function decideOnce(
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
