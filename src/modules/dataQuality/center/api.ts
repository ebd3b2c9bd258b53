import { path, service } from '@/common/request/service'
import { useLogicOrg } from '@/modules/account/store'
import { hosts } from './module'

const calls = service(hosts.dataQuality)
/** For a request that loads together with another one, which shows the loading text. */
const quiet = { doLoading: false }

type Text = string | null
type Figure = string | number | null

/** An area and a day, whose data are shown. */
export interface AreaDay {
  logicOrgId: string
  date: string
}

export interface DataQualityRegionSummary {
  mine_count?: Figure
  maker_count?: Figure
  result_count?: Figure
}
export interface ProblemTypeCount {
  err_type_name?: Text
  err_type_count?: Figure
}
export interface MineProblemCount {
  cs_mine_code?: string | number | null
  cs_mine_name?: Text
  count?: Figure
  /** The rules by which its monitoring sends. */
  driver?: Text
  system_maker_name?: Text
}
export interface MakerRankItem {
  system_maker_code?: string | number | null
  system_maker_name?: Text
  /** How many problems the worst of its mines has. */
  max_result_count?: Figure
  mine_count?: Figure
}

/** The part that all requests have in common. Only the data of the safety monitoring are checked. */
export const askedOf = ({ logicOrgId, date }: AreaDay) => ({
  logicTreeCode: useLogicOrg().orgConfig.logicOrgTreeCode,
  logicOrgId,
  date,
  business: 'SS',
})

export const dataQualityCenterApi = {
  getRankCityList: (of: AreaDay) =>
    calls.post<DataQualityRegionSummary | null>(
      path`/rozuze3/center/dataQuality/getRankCityList`,
      { ...askedOf(of), rank_type: '' },
      quiet,
    ),
  getProblemChart: (of: AreaDay) =>
    calls.post<ProblemTypeCount[] | null>(
      path`/rozuze3/center/dataQuality/getTpyeCountList`,
      { ...askedOf(of), rank_type: '', system_maker_code: '' },
      quiet,
    ),
  getDetail: (of: AreaDay, narrowed: { system_maker_code: string; csMineName?: string }) =>
    calls.post<MineProblemCount[] | null>(path`/rozuze3/center/dataQuality/getMinesCountList`, {
      ...askedOf(of),
      rank_type: '',
      ...narrowed,
    }),
  getMineMaker: (of: AreaDay) =>
    calls.post<MakerRankItem[] | null>(path`/rozuze3/center/dataQuality/getMineMakerList`, {
      ...askedOf(of),
      rank_type: 'maker',
    }),
}
