import { readPage } from '@/components/lists/pagedList'
import { useLogicOrg } from '@/modules/account/store'

/** The part that all lists of the module have in their requests. */
export const areaPage = (logicOrgId: string, current: number) => ({
  logicTreeCode: useLogicOrg().orgConfig.logicOrgTreeCode,
  logicOrgId,
  current,
  size: '20',
})

export const readList = <Row>(answer: Parameters<typeof readPage<Row>>[0]) =>
  readPage<Row>(answer, '获取列表失败', { ownReason: true })
