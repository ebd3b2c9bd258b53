/*
 * Defines by which traits the mine list can be filtered and the dictionary that belongs to them.
 * The module's index imports this code only when its dictionary loader runs, and then calls
 * `basicInfoDict` with the owner.
 */
import { codedDictionary } from '@/common/request/codedDictionary'
import type { Trait } from '@/components/search/TraitSearch.vue'
import { basicInfoDictApi } from '../api'

/** The filters of the mine list. */
export const traits: Trait[] = [
  ['csGasLevelCodes', '瓦斯等级', 'MINE_GAS_LEVEL'],
  ['csEconomicTypeCodes', '经济类型', 'ECONOMY_TYPE'],
  ['csMineRelationTypeCodes', '主管部门级别', 'PARENT_TYPE'],
  ['csHydrologyTypeCodes', '水文地质类型', 'HYDROGEOLOGICAL_TYPE'],
  ['csMineStateCodes', '矿井状况', 'CORP_STATUS'],
  ['csMineTypeCodes', '煤矿类型', 'COAL_MINE_TYPE'],
  ['csStandardLevelCodes', '标准化等级', 'SECURITY_STANDARD_LEVEL'],
  ['csExplosiveLevelCodes', '煤尘爆炸性', 'GRIME_EXPLOSIVE'],
  ['csPyrophorisityLevelCodes', '煤层自然倾向性', 'MINE_FIRE'],
]

/**
 * The loader is handed over as a function and isn't called here.
 */
export const basicInfoDict = codedDictionary('basicInfoDict', basicInfoDictApi.loadDict)
