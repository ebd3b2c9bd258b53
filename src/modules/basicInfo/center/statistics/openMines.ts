import { router } from '@/common/router/router'

/** The mines of an area, all of them or those that a filter finds. */
export const openMines = (logicOrgId: unknown, query: Record<string, string> = {}) =>
  router.push({ path: '/basicInfoNew/mineList', query: { logicOrgId: String(logicOrgId ?? ''), ...query } })
