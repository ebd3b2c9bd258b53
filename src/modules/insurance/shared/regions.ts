import type { Province, ZovUserInfo } from './user'

/** What insurance data is narrowed by; lists are codes joined by ",". */
export interface AreaSearchList {
  provList: string
  cityList: string
  countyList: string
  /** The one province that the service treats apart; set only where all regions are meant. */
  provCodeCQ: string
  provCode: string
  cityCode: string
}

/** The codes of what was chosen: a province, perhaps a city in it, and a county in that. */
export type Place = [province?: string, city?: string, county?: string]

const APART = '500000'

/** The filter for a place; without one, for all of the user's regions. */
export function areaOf(regions: Province[], [province = '', city = '', county = '']: Place): AreaSearchList {
  const provinces = regions.filter(({ provCode }) => !province || String(provCode) === province)
  const cities = provinces.flatMap(({ citys }) => citys ?? []).map(({ cityCode }) => String(cityCode))
  const codes = regions.map(({ provCode }) => String(provCode))
  return {
    provList: province || codes.join(),
    cityList: city || cities.join(),
    countyList: county,
    provCodeCQ: !province && codes.includes(APART) ? APART : '',
    provCode: province,
    cityCode: city,
  }
}

/** The first of the user's regions, down to its county. */
export function firstPlace({ onLineRegion }: ZovUserInfo): Place {
  const [province] = onLineRegion ?? []
  const [city] = province?.citys ?? []
  const [county] = city?.countys ?? []
  return [province?.provCode, city?.cityCode, county?.countyCode].map((code) => String(code ?? '')) as Place
}

/** The whole of the user's regions; nothing where his record doesn't tell how far they reach. */
export function ownArea(user: ZovUserInfo): AreaSearchList | undefined {
  const depth = ['0', '1', '2', '3'].indexOf(String(user.depth))
  return depth < 0 ? undefined : areaOf(user.onLineRegion ?? [], firstPlace(user).slice(0, depth) as Place)
}

/** The three lists by which most requests are narrowed. */
export const listsOf = ({ provList = '', cityList = '', countyList = '' }: Partial<AreaSearchList>) => ({
  provList,
  cityList,
  countyList,
})
