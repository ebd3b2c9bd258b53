import { field, moduleStore } from '@/common/store/moduleStore'
import { notKept } from '@/components/lists/keptState'

/** A mine, as the lists and the map pass it to its overview. */
export interface MineRecord {
  csMineName: string
  csMineAddr?: string
  csOrgCode?: string
  csMineCode?: string
  csLongitude?: string | number
  csLatitude?: string | number
  csMineInsuredStateName?: string | null
}

export const useMineDoc = moduleStore('MineDoc', {
  mineInfoQuery: field('SET_MINE_INFO_QUERY', {} as Partial<MineRecord>),
  mineDocListData: field('SET_MINE_DOC_LIST_DATA', notKept),
})
