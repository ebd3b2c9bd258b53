/*
 * Gives example parameters for the pages about a mine's basic information, with one entry
 * generated for each section in `kinds`, so a section added there gets its example too.
 */
import type { Samples } from '../../service'
import { authority } from '../../world'
import { kinds } from './kinds'

const orgCode = '53910101'

export const samples: Samples = {
  '/mineBasicInfoEdit': { query: { orgCode } },
  '/basicInfoNew/mineInfo': { query: { csOrgCode: orgCode } },
  '/basicInfoNew/mineList': { query: { logicOrgId: authority.id } },
  '/basicInfoNew/typeStatistics': { query: { logicOrgId: authority.id } },
  ...Object.fromEntries(
    kinds.map(({ section }) => [`/mineBasicInfoEdit/${section}/:orgCode`, { params: { orgCode } }]),
  ),
}
