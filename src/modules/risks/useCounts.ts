import { shallowRef } from 'vue'
import { textOf } from '@/common/utils/textOf'
import { useFailure } from '@/components/useFailure'

type Counts = Record<string, string | number | null | undefined>

/** How many there are of each kind. Until that is known, and after a failure, it reads "--". */
export function useCounts(load: () => Promise<Counts>) {
  const counts = shallowRef<Counts>({})
  load().then((answer) => {
    counts.value = answer
  }, useFailure())
  return (kind: string) => textOf(counts.value[kind]) || '--'
}
