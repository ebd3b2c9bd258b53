import { isOpen } from '@/common/router/openPath'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { useAuthorization } from '@/modules/account/store'
import type { MinePeopleRow } from '../api'

const MINE = '/people/index'

/** A mine's people are read on its own screens, which then speak of that mine. */
export function openMine({ csMineCode, csMineShortname }: MinePeopleRow, keep = () => {}) {
  if (!isOpen(MINE)) return toast.hint('暂未接入')
  keep()
  useAuthorization().SET_CURRENT_MINE_INFO({ mineCode: String(csMineCode), mineName: csMineShortname ?? '' })
  router.push(MINE)
}
