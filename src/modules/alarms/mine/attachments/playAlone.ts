import { onUnmounted } from 'vue'

let silence = () => {}

/** Only one voice note is heard at a time, and none after its screen has gone. */
export function useVoice() {
  let own = () => {}
  const hush = () => own()
  onUnmounted(hush)
  return {
    /** Takes over from whatever plays; `stop` is called when something else does, or the screen goes. */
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
