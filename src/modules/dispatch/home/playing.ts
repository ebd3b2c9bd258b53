import { onScopeDispose, ref } from 'vue'

/** In milliseconds: how often the cards are looked for while the page is scrolled. */
const PAUSE = 500

/**
 * Tells which cards play. A phone can play few videos at once: the two cards to which the page is scrolled start by
 * themselves, the others at a tap.
 */
export function usePlaying(cards: () => HTMLElement[]) {
  const playing = ref(new Set<number>())
  let first: number | undefined

  function follow() {
    const tops = cards().map(({ offsetTop }) => offsetTop)
    // Measured, because cards without actions are lower than others.
    const passed = tops.filter((top) => top - (tops[0] ?? 0) <= Math.max(0, window.scrollY)).length
    const place = tops.length ? passed - 1 : undefined
    if (place === first) return
    first = place
    playing.value = new Set(place === undefined ? [] : [place, place + 1])
  }

  let timer: ReturnType<typeof setTimeout> | undefined
  function onScroll() {
    timer ??= setTimeout(() => {
      timer = undefined
      follow()
    }, PAUSE)
  }
  window.addEventListener('scroll', onScroll, { passive: true })
  onScopeDispose(() => {
    clearTimeout(timer)
    window.removeEventListener('scroll', onScroll)
  })

  return {
    playing,
    follow,
    toggle(place: number) {
      if (!playing.value.delete(place)) playing.value.add(place)
    },
  }
}
