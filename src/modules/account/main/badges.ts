import { onMounted, onUnmounted, ref } from 'vue'
import type { TabConfig } from '@/common/config/module'
import { useMain } from '../store'

const PERIOD = 20_000

/** The tabs' badge texts by tab code, asked for at once and then every 20 s while the screen is shown. */
export function useBadges(tabs: TabConfig[]) {
  const badgeMap = ref<Record<string, string | undefined>>({})
  const main = useMain()

  async function poll({ code, fetchBadgeCountPromiseFunc }: TabConfig) {
    try {
      const count = await fetchBadgeCountPromiseFunc?.()
      badgeMap.value[code] = count ? (count > 99 ? '99+' : String(count)) : undefined
    } catch {
      // The badge stays as it was; the next poll tries again.
    }
  }

  onMounted(() => {
    for (const tab of tabs.filter(({ fetchBadgeCountPromiseFunc }) => fetchBadgeCountPromiseFunc)) {
      poll(tab)
      main.addJobs({ code: tab.code, jobId: window.setInterval(poll, PERIOD, tab) })
    }
  })
  onUnmounted(main.CLEAR_RUNNING_JOBS)
  return badgeMap
}
