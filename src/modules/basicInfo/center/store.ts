import { field, moduleStore } from '@/common/store/moduleStore'
import { notKept } from '@/components/lists/keptState'
import { REGIONS } from './statistics/indicators'

export const useBasicInfo = moduleStore('BasicInfo', {
  /** The trait by which the mines are counted. */
  modelCode: field('SET_MODEL_CODE', REGIONS.modelCode),
  modelName: field('SET_MODEL_NAME', REGIONS.name),
  /** The value of the trait whose mines are counted. */
  indexType: field('SET_INDEX_TYPE', REGIONS.indexType),

  indexData: field('SET_INDEX_DATA', notKept),
  mineListData: field('SET_MINE_LIST_DATA', notKept),
})
