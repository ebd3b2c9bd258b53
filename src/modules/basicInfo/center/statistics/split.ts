import { dataOf } from '@/common/request/unwrap'
import { isTrue } from '@/common/utils/isTrue'
import { type Area, basicInfoStatisticsApi, type IndexRow, type RegionRow } from '../api'
import { REGIONS } from './indicators'

/** How the mines of an area split: over its parts, or by the values of one trait. */
export interface Split {
  /** Whether the area has others below it. */
  haveOrg: boolean
  regions?: RegionRow[]
  items?: IndexRow[]
}

export async function loadRegions(area: Area): Promise<Split> {
  const { modelCode: modelType, indexType } = REGIONS
  const call = basicInfoStatisticsApi.getRegionalIndexInfoVoList({ ...area, modelType, indexType })
  const { haveOrg, indexInfoVo } = await dataOf(call, '获取区域列表信息失败')
  return { haveOrg: isTrue(haveOrg), regions: indexInfoVo ?? [] }
}

export async function loadRing(area: Area, modelType: string): Promise<Split> {
  const call = basicInfoStatisticsApi.getIndexInfoVoList({ ...area, modelType, indexType: modelType })
  const { haveOrg, indexInfoVo } = await dataOf(call, '获取煤矿基本信息饼状图失败')
  return { haveOrg: isTrue(haveOrg), items: indexInfoVo ?? [] }
}
