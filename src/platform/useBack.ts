import { onUnmounted, type Ref, watch } from 'vue'
import { onBackButton } from './shell'

/** While the screen is shown, the phone's back button does what the bar's does. */
export function useBack(run: () => void) {
  onUnmounted(onBackButton(run))
  return run
}

/** While something is open over the screen, the back button closes that and nothing below it. */
export function useBackCloses(open: Ref<boolean>) {
  let release = () => {}
  watch(
    open,
    (isOpen) => {
      release()
      release = isOpen ? onBackButton(() => (open.value = false)) : () => {}
    },
    { immediate: true },
  )
  onUnmounted(() => release())
}
