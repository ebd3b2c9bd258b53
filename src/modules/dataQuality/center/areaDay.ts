import { reactive } from 'vue'
import { useRoute } from 'vue-router'
import { addDays, dayOf } from '@/common/utils/days'
import { textOf } from '@/common/utils/textOf'
import { useLogicOrg } from '@/modules/account/store'
import type { AreaDay } from './api'

/** The latest day whose data have been checked. */
export const yesterday = () => addDays(new Date(), -1)

/** The area and the day of a screen: as it was left, or from its address, or else the whole region yesterday. */
export function useAreaDay(kept?: AreaDay) {
  const { logicOrgId, date } = useRoute().query
  return reactive<AreaDay>({
    logicOrgId: kept?.logicOrgId || textOf(logicOrgId) || useLogicOrg().orgConfig.logicOrgRootId,
    date: kept?.date || textOf(date) || dayOf(yesterday()),
  })
}
