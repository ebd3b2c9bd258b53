import { router } from '@/common/router/router'

/** Lists the mines of an area, or those of them that a filter finds. */
export const openMines = (logicOrgId: unknown, query: Record<string, string> = {}) =>
  router.push({ path: '/basicInfoNew/mineList', query: { logicOrgId: String(logicOrgId ?? ''), ...query } })
