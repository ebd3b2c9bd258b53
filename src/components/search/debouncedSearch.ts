import { onUnmounted, ref, shallowRef, watch } from 'vue'
import { latestOnly } from '../latestOnly'

/** Searches for what is typed once the typing has paused; an answer to older words never shows. */
export function useDebouncedSearch<Result>(
  search: (text: string) => Result[] | Promise<Result[]>,
  pause: number,
  opened?: { text: string; results: Result[] },
) {
  const text = ref(opened?.text ?? '')
  const pending = ref(false)
  const results = shallowRef<Result[]>(opened?.results ?? [])
  let timer: ReturnType<typeof setTimeout> | undefined
  const ask = latestOnly()

  async function run(words: string) {
    const isLatest = ask()
    const found = await search(words)
    if (!isLatest()) return
    results.value = found
    pending.value = false
  }

  /** Without waiting for a pause: for the keyboard's search key, and once more after a failure. */
  function searchNow() {
    clearTimeout(timer)
    pending.value = Boolean(text.value)
    if (text.value) run(text.value)
  }

  watch(text, (words) => {
    clearTimeout(timer)
    // Words that were changed and typed anew are a search of their own.
    ask()
    pending.value = Boolean(words)
    if (words) timer = setTimeout(run, pause, words)
    else results.value = []
  })
  onUnmounted(() => clearTimeout(timer))
  return { text, pending, results, searchNow }
}
