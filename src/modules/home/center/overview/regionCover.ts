import { settings } from '@/common/config/settings'
import type { ZovUserInfo } from '@/modules/insurance/center/store'

/** Whether the user's insurance region takes in the co-governance region: the higher his organisation, the wider. */
export function coversRegion({ depth, onLineRegion }: ZovUserInfo) {
  const { provCode, cityCode, countyCode } = settings.coGovernanceRegion
  const provinces = onLineRegion ?? []
  const cities = provinces.flatMap(({ citys }) => citys ?? [])
  const counties = cities.flatMap(({ countys }) => countys ?? [])
  const covers = [
    () => true,
    () => provinces.some((province) => province.provCode === provCode),
    () => cities.some((city) => city.cityCode === cityCode),
    () => counties.some((county) => county.countyCode === countyCode),
  ]
  return covers[depth ?? -1]?.() ?? false
}
