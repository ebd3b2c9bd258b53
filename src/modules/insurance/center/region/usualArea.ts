import { type AreaSearchList, listsOf, ownArea } from '@/modules/insurance/shared/regions'
import { useZarov } from '../store'

const NOTHING = { provList: '', cityList: '', countyList: '', provCodeCQ: '', provCode: '', cityCode: '' }

/** By what data is narrowed at first: the user's own region, also where no insurance home has opened to store it. */
export function usualArea(): AreaSearchList {
  const { search_area_data: stored, zov_userInfo: user } = useZarov()
  return { ...NOTHING, ...(stored.provList === undefined ? ownArea(user) : stored) }
}

export const usualRegion = () => listsOf(usualArea())
