import { backOr } from '@/common/router/backOr'
import { useAction } from '../useAction'
import type { SearchWords } from './searchFields'

/** For a form that leads back to the list it was opened from. A second tap would lead back beyond that list. */
export function useHandOver(list: string, keep: (words: SearchWords) => void) {
  const { run } = useAction()
  return (words: SearchWords) =>
    run(async () => {
      keep(words)
      await backOr(list)
    })
}
