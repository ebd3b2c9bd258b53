import { onScopeDispose } from 'vue'
import { toast } from '@/common/toast'

/** Tells why something failed, as long as its screen is open: on the next one it would read like a failure of that. */
export function useFailure() {
  let hasLeft = false
  onScopeDispose(() => {
    hasLeft = true
  }, true)
  return (error: unknown) => {
    if (!hasLeft) toast.fail(error)
  }
}
