import { toast } from '@/common/toast'
import { exitApp, onBackButton } from './shell'

const SECOND_PRESS = 2000

/** Two presses of the back button shortly after each other leave the app; `takesPress` may use a press for itself. */
export function exitByBack(takesPress: () => boolean = () => false) {
  let lastPress = Number.NEGATIVE_INFINITY
  return onBackButton(() => {
    if (takesPress()) return
    const now = Date.now()
    if (now - lastPress < SECOND_PRESS) {
      exitApp()
      return
    }
    lastPress = now
    toast.hint('再按一次退出应用')
  })
}
