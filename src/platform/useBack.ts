import { onUnmounted } from 'vue'
import { onBackButton } from './shell'

/** While the screen is shown, the phone's back button does what the bar's does. */
export function useBack(run: () => void) {
  onUnmounted(onBackButton(run))
  return run
}
