import { field, moduleStore } from '@/common/store/moduleStore'

/** What narrows the personnel mine list when a figure opens it. */
export interface PersonMineListQuery {
  logicOrgId?: string
  personLimitNum?: number
  isOverAllowed?: boolean
  isNoLeader?: boolean
  isOverArea?: boolean
  /** The route that the list's back step opens. */
  backName?: string
}

const noList = { mineData: [] as object[], total: 0, current: 1, dataFinished: false, dataLoading: false }

export const usePersonCenter = moduleStore(
  'PersonCenter',
  {
    fromOnePicRouterQuery: field('SET_FROM_ONE_PIC_ROUTEER_QUERY', {} as PersonMineListQuery),
    mineListData: field('SET_MINE_LIST_DATA', noList),
    listScrollTop: field('SET_SCROLLTOP', 0),
  },
  (store) => ({
    /** The next entry into the mine list loads it afresh. */
    clearMineListData() {
      store.SET_MINE_LIST_DATA(noList)
      store.SET_SCROLLTOP(0)
    },
  }),
)
