import { listsOf, ownArea } from '@/modules/insurance/shared/regions'
import { useZarov } from './store'

/** By what choices are narrowed: the user's own region, also where no insurance home has opened to store it. */
export function ownRegion() {
  const { search_area_data: stored, zov_userInfo: user } = useZarov()
  return listsOf(stored.provList === undefined ? (ownArea(user) ?? {}) : stored)
}
