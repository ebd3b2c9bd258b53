import { type Ref, watch } from 'vue'
import { type Places, placesNow, returnTo } from '@/common/router/places'

/** Where each tab of a screen stood: they all scroll with the page, and each is to keep its place. */
export function useTabPlaces(tab: Ref<number>, places: Places[] = []) {
  watch(tab, (shown, left) => {
    places[left] = placesNow()
    document.documentElement.scrollTop = 0
    returnTo(places[shown] ?? [])
  })
  return places
}
