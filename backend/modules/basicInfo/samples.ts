import type { Samples } from '../../service'
import { kinds } from './kinds'

const orgCode = '53910101'

export const samples: Samples = {
  '/mineBasicInfoEdit': { query: { orgCode } },
  ...Object.fromEntries(
    kinds.map(({ section }) => [`/mineBasicInfoEdit/${section}/:orgCode`, { params: { orgCode } }]),
  ),
}
