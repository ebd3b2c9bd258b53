import type { KindName } from '../kinds'

/** The screen of a single report, by its name. */
const screens: Record<KindName, string> = {
  question: 'platform-workorderDetail',
  suggest: 'platform-suggestDetail',
  accuse: 'platform-complaintDetail',
}
export const detailOf = (kind: KindName, id: string) => ({ name: screens[kind], query: { id } })
