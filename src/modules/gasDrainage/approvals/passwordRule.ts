import { reactive } from 'vue'
import { isTrue } from '@/common/utils/isTrue'
import { contentOf } from '../answers'
import { gasApi } from '../api'

/** Whether an approver has a password for it. */
export function usePasswordRule(phone: string) {
  const rule = reactive({
    /** Unknown until the service has answered. */
    needsPassword: undefined as boolean | undefined,
    async ask() {
      rule.needsPassword = isTrue(await contentOf(gasApi.getUserConfigPass(phone)))
    },
  })
  // Without an answer it is asked again when he is about to decide.
  rule.ask().catch(() => {})
  return rule
}
export type PasswordRule = ReturnType<typeof usePasswordRule>
