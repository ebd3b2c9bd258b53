import { onUnmounted } from 'vue'
import { statusBar } from '@/platform/statusBar'

/** While the screen is shown, the phone writes its time in dark letters over the app's light head. */
export function useDarkStatusBar() {
  statusBar.darkText()
  onUnmounted(statusBar.lightText)
}
