import { onBeforeUnmount } from 'vue'
import { statusBar } from '@/platform/statusBar'

/** While the screen is shown, the phone writes its time in dark letters over the app's light head. */
export function useDarkStatusBar() {
  statusBar.darkText()
  // Before the next screen begins, which may want dark letters as well.
  onBeforeUnmount(statusBar.lightText)
}
