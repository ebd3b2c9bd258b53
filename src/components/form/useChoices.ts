import { ref, shallowRef } from 'vue'
import { toast } from '@/common/toast'

/** What a field can be chosen from. It is asked for at once, and again by a tap on a field that still lacks it. */
export function useChoices<Choice>(load: () => Promise<Choice[]>) {
  const choices = shallowRef<Choice[]>([])
  const failed = ref(false)
  async function ask() {
    failed.value = false
    try {
      choices.value = await load()
    } catch (error) {
      failed.value = true
      toast.fail(error)
    }
  }
  ask()
  return { choices, failed, ask }
}
