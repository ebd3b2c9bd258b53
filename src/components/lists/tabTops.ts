import { nextTick, type Ref, watch } from 'vue'

/** How far down each tab of a screen stood: they all scroll with the page, and each is to keep its place. */
export function useTabTops(tab: Ref<number>, tops = [0, 0]) {
  watch(tab, async (shown, left) => {
    tops[left] = document.documentElement.scrollTop
    await nextTick()
    document.documentElement.scrollTop = tops[shown] ?? 0
  })
  return tops
}
