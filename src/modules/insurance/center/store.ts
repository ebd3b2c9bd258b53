import { unwrap } from '@/common/request/unwrap'
import { field, local, moduleStore } from '@/common/store/moduleStore'
import { type ZovUserInfo, zovUserApi } from './api'
import { centerInsurance } from './module'

export type { ZovUserInfo }

export const useZarov = moduleStore(
  'ZAROV',
  {
    zov_userInfo: field('SET_ZOV_INFO', {} as ZovUserInfo, local(centerInsurance, 'zovUserInfo')),
    /** The filter with which the co-governance overview opens an insurance list. */
    report_statics: field('SET_REPORT_STATICS', {} as Record<string, unknown>),
  },
  (store) => ({
    async getZovUserInfo() {
      store.SET_ZOV_INFO(await unwrap(zovUserApi.getUserInfo(), '首页信息失败', { ownText: true }))
    },
  }),
)
