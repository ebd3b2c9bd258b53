import { isEdition } from '@/common/config/editions'
import { MAIN_SCREEN, router } from '@/common/router/router'
import { useBack } from '@/platform/useBack'

const MINE_HOME = '/zarov_mine/home'

/**
 * Insurance lists lead home, from wherever they were opened, and `forget` what they were opened for. One that stands in a
 * tab page leaves the way back to that.
 */
export function useWayHome(inTabs: boolean, forget = () => {}) {
  function leave() {
    forget()
    router.push(isEdition('mine') ? MINE_HOME : MAIN_SCREEN)
  }
  return inTabs ? leave : useBack(leave)
}
