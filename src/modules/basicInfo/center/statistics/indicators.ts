/** Counts the mines of each part of an area, and how many of these produce. */
export const REGIONS = { name: '区域统计', modelCode: 'SUPERVISION_BRANCH', indexType: 'CORP_STATUS_PRODUCE' }

/** What an area without others below it shows first. */
export const GAS_LEVELS = 'MINE_GAS_LEVEL'

/** A trait by which an area's mines are split. The service finds its code by this name. */
export interface Indicator {
  name: string
  /** The filter that finds the mines behind a figure. The figures of regions need none. */
  props?: string
}

export const BASIC_INFO_INDICATORS: [regions: Indicator, gas: Indicator, ...Indicator[]] = [
  { name: REGIONS.name },
  { name: '瓦斯等级', props: 'csGasLevelCodes' },
  { name: '经济类型', props: 'csEconomicTypeCodes' },
  { name: '主管部门级别', props: 'csMineRelationTypeCodes' },
  { name: '水文地质类型', props: 'csHydrologyTypeCodes' },
  { name: '矿井状况', props: 'csMineStateCodes' },
  { name: '煤矿类型', props: 'csMineTypeCodes' },
  { name: '标准化等级', props: 'csStandardLevelCodes' },
  { name: '煤尘爆炸性', props: 'csExplosiveLevelCodes' },
  { name: '煤层自燃倾向性', props: 'csPyrophorisityLevelCodes' },
]
