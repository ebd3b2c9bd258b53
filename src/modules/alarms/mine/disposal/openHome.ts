import { router } from '@/common/router/router'
import { useMineAlarmCenter } from '../store'

export const HOME = '/alarmCenter/mine'

/** Opens the home in place of the present screen, in the state that it showed last. */
export function openHome() {
  const { homeTab, SET_CENTER_KEEPQUERY } = useMineAlarmCenter()
  SET_CENTER_KEEPQUERY({ currentTarget: homeTab })
  return router.replace(HOME)
}
