import { onScopeDispose, watch } from 'vue'
import { latestOnly } from '@/components/latestOnly'
import { onReturn } from '@/platform/shell'
import { useMineHome } from './store'

/**
 * Calls `renew` when the number of waiting tasks has changed, and when the user comes back to the app. `renew` tells
 * whether everything has loaded. If not, it is called again with the next count of the tasks.
 */
export function useRenewal(renew: (hasChanged: boolean) => Promise<boolean>) {
  const mineHome = useMineHome()
  const ask = latestOnly()
  let isBehind = false

  async function run(hasChanged: boolean) {
    const isLatest = ask()
    const isComplete = await renew(hasChanged)
    if (isLatest()) isBehind = !isComplete
  }
  watch(
    () => mineHome.waiting,
    (now, before) => {
      const hasChanged = Boolean(now && before && now.count !== before.count)
      if (hasChanged || isBehind) run(hasChanged)
    },
  )
  onScopeDispose(onReturn(() => run(false)))
}
