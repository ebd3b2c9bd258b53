import { isEdition } from '@/common/config/editions'
import { MAIN_SCREEN, router } from '@/common/router/router'
import { useBack } from '@/platform/useBack'

const MINE_HOME = '/zarov_mine/home'

/**
 * Back from an insurance list leads home, from wherever the list was opened. `forget` drops what it was opened for. A
 * list in a tab page leaves the phone's back button to that page.
 */
export function useWayHome(inTabs: boolean, forget = () => {}) {
  function leave() {
    forget()
    router.push(isEdition('mine') ? MINE_HOME : MAIN_SCREEN)
  }
  return inTabs ? leave : useBack(leave)
}
