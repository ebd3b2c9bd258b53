import { isOpen } from '@/common/router/openPath'
import { router } from '@/common/router/router'
import { toast } from '@/common/toast'
import { useAuthorization } from './stores/authorization'

interface NamedMine {
  code?: string | number | null
  name?: string | null
}

/** An authority reads a mine's facts on the mine's own screens, which then speak of that mine. `keep` runs first. */
export function openAsMine(path: string, { code, name }: NamedMine, keep = () => {}) {
  if (!code || !isOpen(path)) return toast.hint('暂未接入')
  keep()
  useAuthorization().SET_CURRENT_MINE_INFO({ mineCode: String(code), mineName: name ?? '' })
  router.push(path)
}
