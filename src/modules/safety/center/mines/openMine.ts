import { isOpen } from '@/common/router/openPath'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { useAuthorization } from '@/modules/account/store'
import type { MineSensorCount } from '../api'

const MINE = '/safe/index'

/** A mine's sensors are read on its own screens, which then speak of that mine. `keep` goes before. */
export function openMine({ csMineCode, orgFullName }: MineSensorCount, keep: () => void) {
  if (!isOpen(MINE)) return toast.hint('暂未接入')
  keep()
  useAuthorization().SET_CURRENT_MINE_INFO({ mineCode: String(csMineCode), mineName: orgFullName ?? '' })
  router.push(MINE)
}
