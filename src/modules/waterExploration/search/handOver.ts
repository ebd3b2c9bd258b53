import { router } from '@/common/router/router'
import { readRecord } from '@/common/utils/readRecord'

/** The screen that was left for this one; none where the app was opened here. */
function cameFrom() {
  const { back, forward } = router.options.history.state
  return String(forward ?? back ?? '')
}

/** Where each search form leaves its words for its list, in the local storage. The list takes them once. */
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
