/*
 * Checks how chosenFilter turns a search form into the filters of a request.
 */
import { expect, it } from 'vitest'
import type { Trait } from '@/components/search/TraitSearch.vue'
import { chosenFilter } from './mineFilters'

it('sends every trait as a list of codes, and no names of what was chosen', () => {
  const traits: Trait[] = [
    ['csGasLevelCodes', '瓦斯等级', 'MINE_GAS_LEVEL'],
    ['csMineStateCodes', '矿井状况', 'CORP_STATUS'],
  ]
  // The second trait is missing and the mine's name is empty: one gives an empty list, the other
  // no key.
  const form = { csGasLevelCodes: '1,3', csGasLevelCodesName: '低瓦斯,煤与瓦斯突出', csMineName: '' }
  expect(chosenFilter(traits, form)).toEqual({ csGasLevelCodes: ['1', '3'], csMineStateCodes: [] })
})
