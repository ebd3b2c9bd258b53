import { ref } from 'vue'
import { toast } from '@/common/toast'

/** What a button starts: one at a time, its button busy meanwhile, and the reason told when it fails. */
export function useAction() {
  const busy = ref(false)

  async function run(action: () => Promise<unknown>) {
    if (busy.value) return
    busy.value = true
    toast.forget()
    try {
      await action()
    } catch (error) {
      toast.fail(error)
    } finally {
      busy.value = false
    }
  }
  return { busy, run }
}
