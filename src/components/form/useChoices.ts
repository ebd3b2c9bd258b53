import { ref, shallowRef } from 'vue'
import { useFailure } from '../useFailure'

/** What a field can be chosen from. It is asked for at once, and again by a tap on a field that still lacks it. */
export function useChoices<Choice>(load: () => Promise<Choice[]>) {
  const choices = shallowRef<Choice[]>([])
  const failed = ref(false)
  const tell = useFailure()
  async function ask() {
    failed.value = false
    try {
      choices.value = await load()
    } catch (error) {
      failed.value = true
      tell(error)
    }
  }
  ask()
  return { choices, failed, ask }
}
