import { onScopeDispose, watch } from 'vue'
import { onReturn } from '@/platform/shell'
import { useMineHome } from './store'

/**
 * Has a screen loaded anew once other tasks wait than before, and when the app is back in its user's hands. What was lost
 * of that, as the answer tells, is asked for again with the next count of the tasks.
 */
export function useRenewal(renew: (hasChanged: boolean) => Promise<boolean>) {
  const mineHome = useMineHome()
  let latest = 0
  let isBehind = false

  async function run(hasChanged: boolean) {
    const own = ++latest
    const isComplete = await renew(hasChanged)
    if (own === latest) isBehind = !isComplete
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
