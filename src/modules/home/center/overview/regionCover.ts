import { settings } from '@/common/config/settings'
import { figureOf } from '@/common/utils/figureOf'
import type { ZovUserInfo } from '@/modules/insurance/center/store'

/** Some services send codes as numbers. */
const is = (code: unknown, own: string) => String(code) === own

/** Whether the user's insurance region includes the co-governance region. `depth` 0 is the country, 3 a county. */
export function coversRegion({ depth, onLineRegion }: ZovUserInfo) {
  const { provCode, cityCode, countyCode } = settings.coGovernanceRegion
  const provinces = onLineRegion ?? []
  const cities = provinces.flatMap(({ citys }) => citys ?? [])
  const counties = cities.flatMap(({ countys }) => countys ?? [])
  const covers = [
    () => true,
    () => provinces.some((province) => is(province.provCode, provCode)),
    () => cities.some((city) => is(city.cityCode, cityCode)),
    () => counties.some((county) => is(county.countyCode, countyCode)),
  ]
  return covers[figureOf(depth) ?? -1]?.() ?? false
}
