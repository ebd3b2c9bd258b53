import { router } from '@/common/router/router'

interface Wanted {
  tunnelingWorkKey: string
  tunnelingStartTime: string
  tunnelingEndTime: string
}
const nothing: Wanted = { tunnelingWorkKey: '', tunnelingStartTime: '', tunnelingEndTime: '' }
let wanted = nothing

/** What the search form asks the list for; it lasts until the list is left by its own arrow. */
export const want = (words: Partial<Wanted> = {}) => {
  wanted = { ...nothing, ...words }
}

/** Whoever comes from the module's home wants everything. */
export function wantedNow() {
  const { back, forward } = router.options.history.state
  return !forward && String(back).startsWith('/ts/home') ? nothing : wanted
}
