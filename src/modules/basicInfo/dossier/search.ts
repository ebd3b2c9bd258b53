/*
 * Names the filters of the mine list and makes the dictionary that goes with them. Each filter
 * joins a query field, its label and a list code.
 */
import { codedDictionary } from '@/common/request/codedDictionary'
import type { Trait } from '@/components/search/TraitSearch.vue'
import { mineDocDictApi } from './api'

/** The filters of the list. */
export const traits: Trait[] = [
  ['csGasLevelCodes', '瓦斯等级', 'MINE_GAS_LEVEL'],
  ['csMineTypeCodes', '煤矿类型', 'COAL_MINE_TYPE'],
  ['csCoalClassCodes', '煤矿分类', 'COAL_CLASS'],
  ['csStandardLevelCodes', '安全标准化等级', 'SECURITY_STANDARD_LEVEL'],
  ['insuranceStates', '投保状态', 'ZOV_INSURANCE_STATE'],
]

export const mineDocDict = codedDictionary('mineDocDict', mineDocDictApi.getDict)
