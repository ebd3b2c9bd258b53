import { field, moduleStore } from '@/common/store/moduleStore'

const noList = { mineData: [] as object[], dataLoading: false, total: 0, dataFinished: false, current: 1 }

export const useBasicInfo = moduleStore(
  'BasicInfo',
  {
    mineListData: field('SET_MINE_LIST_DATA', noList),
    listScrollTop: field('SET_SCROLL', 0),
  },
  (store) => ({
    /** The next entry into the mine list loads it afresh. */
    clearMineListData() {
      store.SET_MINE_LIST_DATA(noList)
      store.SET_SCROLL(0)
    },
  }),
)
