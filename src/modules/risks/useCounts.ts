import { onScopeDispose, shallowRef } from 'vue'
import { toast } from '@/common/toast'
import { textOf } from '@/common/utils/textOf'

type Counts = Record<string, string | number | null | undefined>

/** How many there are of each kind. Until that is known, and after a failure, it reads "--". */
export function useCounts(load: () => Promise<Counts>) {
  const counts = shallowRef<Counts>({})
  let isLeft = false
  onScopeDispose(() => {
    isLeft = true
  })
  load().then(
    (answer) => {
      counts.value = answer
    },
    (error) => isLeft || toast.fail(error),
  )
  return (kind: string) => textOf(counts.value[kind]) || '--'
}
