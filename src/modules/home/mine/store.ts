import { dataOf, unwrap } from '@/common/request/unwrap'
import { isLoggedOut } from '@/common/session'
import { field, local, moduleStore } from '@/common/store/moduleStore'
import { type AppServiceModel, type MineIndexInfo, mineHomeApi, workBenchApi } from './api'
import { mineHome } from './module'

export const LOADING = '首页模块加载中...'
const FAILED = '获取首页模块失败'

export const useMineHome = moduleStore(
  'MineHome',
  {
    mineAllowedModels: field('SET_MINE_ALLOWED_MODEL', [] as AppServiceModel[], local(mineHome, 'allowedModel')),
    mineIndexInfo: field('SET_MINE_INDEX_INFO', {} as MineIndexInfo, local(mineHome, 'indexInfo')),
    mineWorkTabActive: field('SET_MINE_WORK_TAB_ACTIVE', 0, local(mineHome, 'workActive')),
    /** How many tasks wait. Each answer sets a new record, so that a watcher also notices an equal count. */
    waiting: field('SET_WAITING', undefined as { count: number } | undefined),
    /** The text in place of the launchers while there are none. */
    modelNotice: field('SET_MODEL_NOTICE', ''),
  },
  (store) => ({
    async getMineIndexModel() {
      store.SET_MODEL_NOTICE(LOADING)
      try {
        store.SET_MINE_ALLOWED_MODEL(await dataOf(mineHomeApi.appServiceList('1'), FAILED, { ownText: true }))
        store.SET_MODEL_NOTICE('')
      } catch (error) {
        // After a logout, this text would be about the next user's launchers.
        if (!isLoggedOut(error)) store.SET_MODEL_NOTICE(FAILED)
        throw error
      }
    },

    async getMineIndexInfo() {
      store.SET_MINE_INDEX_INFO((await unwrap(mineHomeApi.getCoalInfo(), '首页信息失败', { ownText: true })) ?? {})
    },

    /** How many tasks wait, in all groups together. */
    async getWorkBenchTaskInfo() {
      const groups = await unwrap(workBenchApi.renewListData('0'), '工作台信息', { ownText: true })
      const count = (groups ?? []).reduce((sum, { count }) => sum + Number(count ?? 0), 0)
      store.SET_WAITING({ count })
      return count
    },
  }),
)
