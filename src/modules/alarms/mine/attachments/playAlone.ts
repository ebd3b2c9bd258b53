import { onUnmounted } from 'vue'

let silence = () => {}

/** Plays one voice note at a time, and none once its screen is left. */
export function useVoice() {
  let own = () => {}
  const hush = () => own()
  onUnmounted(hush)
  return {
    /** Ends what plays now. `stop` is called when something else begins to play, or when the screen is left. */
    begin(stop: () => void) {
      silence()
      own = () => {
        own = () => {}
        stop()
      }
      silence = own
    },
    hush,
  }
}
