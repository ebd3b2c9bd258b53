import { shallowRef } from 'vue'
import { textOf } from '@/common/utils/textOf'
import { useFailure } from '@/components/useFailure'

type Counts = Record<string, string | number | null | undefined>

/** How many there are of each kind. A number that is unknown, or has failed to load, reads "--". */
export function useCounts(load: () => Promise<Counts>) {
  const counts = shallowRef<Counts>({})
  load().then((answer) => {
    counts.value = answer
  }, useFailure())
  return (kind: string) => textOf(counts.value[kind]) || '--'
}
