import { reactive } from 'vue'
import { useRoute } from 'vue-router'
import { addDays, dayOf } from '@/common/utils/days'
import { textOf } from '@/common/utils/textOf'
import { useLogicOrg } from '@/modules/account/store'
import type { AreaDay } from './api'

/** The latest day whose data have been checked. */
export const yesterday = () => addDays(new Date(), -1)

/** Whose data a screen shows and of which day: as it was left, or as it was opened; else the whole region's latest. */
export function useAreaDay(kept?: AreaDay) {
  const { logicOrgId, date } = useRoute().query
  return reactive<AreaDay>({
    logicOrgId: kept?.logicOrgId || textOf(logicOrgId) || useLogicOrg().orgConfig.logicOrgRootId,
    date: kept?.date || textOf(date) || dayOf(yesterday()),
  })
}
