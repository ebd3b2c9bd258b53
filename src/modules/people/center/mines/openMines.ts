import { router } from '@/common/router/router'
import { type PersonMineListQuery, usePersonCenter } from '../store'

/** Opens the mines that a figure has counted. */
export function openMines(query: PersonMineListQuery, inAddress?: Record<string, string>) {
  usePersonCenter().SET_FROM_ONE_PIC_ROUTEER_QUERY(query)
  router.push({ path: '/peopleLocationNew/personMineList', query: inAddress })
}
