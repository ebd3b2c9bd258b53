import { readPage } from '@/components/lists/pagedList'
import { useLogicOrg } from '@/modules/account/store'
import { personCenterStatApi } from '../api'
import { usePersonCenter } from '../store'

/** A page of the mines that a figure has counted, of those with a name like `mineName` where one is given. */
export function loadMines(current: number, areaId: string, mineName?: string) {
  const { logicOrgRootId, logicOrgTreeCode: logicTreeCode } = useLogicOrg().orgConfig
  const { backName, logicOrgId, ...filter } = usePersonCenter().fromOnePicRouterQuery
  const area = { logicTreeCode, logicOrgId: logicOrgId || areaId || logicOrgRootId }
  return readPage(
    personCenterStatApi.getPersonMineRealDtoPage({ ...area, ...filter, mineName, current, size: 10 }),
    '拉取数据失败',
  )
}
