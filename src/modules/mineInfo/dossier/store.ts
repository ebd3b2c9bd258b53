import { field, moduleStore } from '@/common/store/moduleStore'

/** A mine as the lists and the map hand it over to its overview. */
export interface MineRecord {
  csMineName: string
  csMineAddr?: string
  csOrgCode?: string
  csMineCode?: string
  csLongitude?: string | number
  csLatitude?: string | number
}

interface MineDocList {
  mineDocData?: MineRecord[]
  indexList?: string[]
  finished?: boolean
}

export const useMineDoc = moduleStore(
  'MineDoc',
  {
    mineInfoQuery: field('SET_MINE_INFO_QUERY', {} as Partial<MineRecord>),
    mineDocListData: field('SET_MINE_DOC_LIST_DATA', {
      mineDocData: [],
      indexList: [],
      finished: false,
    } as MineDocList),
    listScrollTop: field('SET_SCROLL', 0),
  },
  (store) => ({
    /** A list record without entries counts as no saved list. */
    clear() {
      store.SET_MINE_INFO_QUERY({})
      store.SET_MINE_DOC_LIST_DATA({})
      store.SET_SCROLL(0)
    },
  }),
)
