import { useLogicOrg } from '@/modules/account/store'
import type { AreaYear } from './api'

/** What an address or a list hands over; where that is lost, the whole region and this year. */
export function areaYearOf({ logicTreeCode, logicOrgId, year }: Partial<AreaYear>): AreaYear {
  const { logicOrgTreeCode, logicOrgRootId } = useLogicOrg().orgConfig
  return {
    logicTreeCode: logicTreeCode || logicOrgTreeCode,
    logicOrgId: logicOrgId || logicOrgRootId,
    year: year || String(new Date().getFullYear()),
  }
}
