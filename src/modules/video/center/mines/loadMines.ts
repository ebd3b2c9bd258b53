import { readPage } from '@/components/lists/pagedList'
import { useLogicOrg } from '@/modules/account/store'
import { videoApi } from '../api'

/** A page of an area's mines, or of those among them whose names hold the words. */
export function loadMines(current: number, logicOrgId: string, csMineName?: string) {
  const { logicOrgTreeCode: logicTreeCode } = useLogicOrg().orgConfig
  const asked = { csMineName, logicTreeCode, logicOrgId, current, size: '20' }
  return readPage(videoApi.getVideoCameraPage(asked), '获取煤矿列表失败')
}
