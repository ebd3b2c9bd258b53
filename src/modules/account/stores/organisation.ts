/*
 * Loads what a signed-in user's organisation lets him see, in three independent stores: the
 * logical tree, the mine's own tree and the workbench permission. Both tree loads read the
 * authorization store when called, so the user's details must have been loaded before. Each setter
 * runs only once the awaited answer has come, so a rejected request leaves the former value in
 * place.
 */
import { computed } from 'vue'
import { unwrap } from '@/common/request/unwrap'
import { field, local, moduleStore } from '@/common/store/moduleStore'
import { isTrue } from '@/common/utils/isTrue'
import { walkTree } from '@/common/utils/tree'
import { logicOrgApi, mineCoalApi, type OrgNode, orgApi } from '../api'
import { account } from '../module'
import { useAuthorization } from './authorization'

/** The logical organisation tree of an authority's user: the areas that he watches. */
export interface LogicOrgConfig {
  orgTree: OrgNode[]
  logicOrgRootId: string
  logicOrgCode: string
  logicOrgTreeCode: string
}

const emptyLogicOrg: LogicOrgConfig = { orgTree: [], logicOrgRootId: '', logicOrgCode: '', logicOrgTreeCode: '' }

export const useLogicOrg = moduleStore(
  'LogicOrg',
  { orgConfig: field('SET_LOGIC_ORG_CONFIG', emptyLogicOrg, local(account, 'logicOrg')) },
  (store) => ({
    /** Every node of the tree by its id. */
    flattedOrgTree: computed(() => {
      // If two nodes share an id, the one visited later wins.
      const byId: Record<string, OrgNode> = {}
      walkTree(store.orgConfig.orgTree, (node) => {
        byId[node.id] = node
      })
      return byId
    }),

    async fetchLogicOrgTree() {
      const { logicTreeCode, userInfo } = useAuthorization()
      const query = { logicTreeCode, orgId: userInfo.userDTO?.orgId }
      const root = await unwrap(logicOrgApi.getLogicSelectTree(query), '获取逻辑机构树失败')
      // Thrown before the setter, so the former tree and its codes stay together.
      if (!root?.id) throw new Error('获取逻辑机构信息失败')
      // Set in one go, so that the root id and code match the tree; the tree code is the one the
      // request was made with.
      store.SET_LOGIC_ORG_CONFIG({
        orgTree: [root],
        logicOrgRootId: root.id,
        logicOrgCode: root.code ?? '',
        logicOrgTreeCode: logicTreeCode,
      })
      console.log('获取逻辑机构信息成功')
    },
  }),
)

/** The organisation tree of a mine's user. */
export const useOrg = moduleStore(
  'Org',
  { orgTree: field('SET_ORG_TREE', [] as OrgNode[], local(account, 'orgTree')) },
  (store) => ({
    async fetchOrgTree() {
      const orgId = useAuthorization().userInfo.userDTO?.orgId ?? ''
      // A null answer becomes an empty tree, whereas a missing logical root is an error.
      store.SET_ORG_TREE((await unwrap(orgApi.getOrgTree(orgId), '获取机构信息失败')) ?? [])
      console.log('获取机构树成功')
    },
  }),
)

/** Whether a mine's user may handle workbench tasks and alarms. */
export const useMineCoal = moduleStore(
  'MineCoal',
  { mineWorkPower: field('SET_MINE_WORK_POWER', false, local(account, 'workpower')) },
  (store) => ({
    async getMineResponsibleAuth() {
      const power = await unwrap(mineCoalApi.hasResponsibleAuth(), '获取工作台权限失败', { ownText: true })
      store.SET_MINE_WORK_POWER(isTrue(power))
    },
  }),
)
