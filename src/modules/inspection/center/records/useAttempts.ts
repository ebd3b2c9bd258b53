import { shallowReactive } from 'vue'
import { useFailure } from '@/components/useFailure'

export type Attempt = (load: () => Promise<void>) => Promise<void>

/** For what a form loads but can do without: a failure is told, and `retry` loads all that has failed. */
export function useAttempts() {
  const tellFailure = useFailure()
  const failed = shallowReactive(new Set<() => Promise<void>>())
  const attempt: Attempt = async (load) => {
    failed.delete(load)
    try {
      await load()
    } catch (error) {
      failed.add(load)
      tellFailure(error)
    }
  }
  return { failed, attempt, retry: () => [...failed].forEach(attempt) }
}
