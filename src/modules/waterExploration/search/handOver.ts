import { backOr } from '@/common/router/backOr'
import { router } from '@/common/router/router'
import { readRecord } from '@/common/utils/readRecord'
import { useAction } from '@/components/useAction'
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

/** The screen that was left for this one; none where the app was opened here. */
export function cameFrom() {
  const { back, forward } = router.options.history.state
  return String(forward ?? back ?? '')
}

/** The forms whose words hold for one visit of their list, and where they lie until then. */
const forms = {
  '/ts/drillSearch': 'drillSearchParam',
  '/ts/abnormalSearch': 'abnormalSearchParam',
  '/ts/geophyscialSearch': 'geophyscialSearchParam',
}
type Form = keyof typeof forms

export const leaveFilter = (form: Form, filter: object) => localStorage.setItem(forms[form], JSON.stringify(filter))

/** `none` is what the list is narrowed by without a search. */
export function takeFilter<Filter extends object>(form: Form, none: Filter): Filter {
  const left = readRecord(localStorage.getItem(forms[form]))
  localStorage.removeItem(forms[form])
  const from = cameFrom()
  return !from || from.startsWith(form) ? { ...none, ...left } : none
}
