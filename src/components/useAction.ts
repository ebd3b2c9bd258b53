import { ref } from 'vue'
import { toast } from '@/common/toast'
import { holdBackButton } from '@/platform/shell'

/**
 * What a button starts: one at a time, its button busy meanwhile, and the reason told when it fails. The phone's back
 * button waits for as long as taps do: whoever left would be led on from another screen, or lose what was refused.
 */
export function useAction() {
  const busy = ref(false)

  async function run(action: () => Promise<unknown>) {
    if (busy.value) return
    busy.value = true
    toast.forget()
    const release = holdBackButton(toast.blocksTaps)
    try {
      await action()
    } catch (error) {
      toast.fail(error)
    } finally {
      release()
      busy.value = false
    }
  }
  return { busy, run }
}
