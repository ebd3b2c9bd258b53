import { type AreaSearchList, listsOf, ownArea } from '@/modules/insurance/shared/regions'
import { useZarov } from '../store'

const NOTHING = { provList: '', cityList: '', countyList: '', provCodeCQ: '', provCode: '', cityCode: '' }

/** The user's own region, which narrows lists at first. The insurance home stores it, but may not have opened yet. */
export function usualArea(): AreaSearchList {
  const { search_area_data: stored, zov_userInfo: user } = useZarov()
  return { ...NOTHING, ...(stored.provList === undefined ? ownArea(user) : stored) }
}

export const usualRegion = () => listsOf(usualArea())
