import { computed, customRef, ref } from 'vue'
import { dayOf } from '@/common/utils/days'
import { onReturn } from '@/platform/shell'

/**
 * The day of today, written as the services do. It stays right when a screen stands over midnight or the phone has
 * slept. A new day is told only once the app is on the screen: a phone that sleeps may have no network.
 */
export const today = customRef<string>((track, trigger) => {
  let known = dayOf(Date.now())
  const look = () => {
    const now = dayOf(Date.now())
    if (document.hidden || now === known) return
    known = now
    trigger()
  }
  onReturn(look)
  setInterval(look, 60_000)
  return {
    // Whoever asks between two looks gets the right day, too.
    get() {
      track()
      return dayOf(Date.now())
    },
    set() {},
  }
})

/** What a screen shows: `now`, such as today, also after midnight, until something else is chosen. */
export function untilChosen(now: () => string, earlier = '') {
  const chosen = ref(earlier)
  return computed({
    get: () => chosen.value || now(),
    set: (choice) => {
      chosen.value = choice
    },
  })
}
