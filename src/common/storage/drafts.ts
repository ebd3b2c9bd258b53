import { forgetFiles, forgetUnnamed } from './draftFiles'
import { dbLocal } from './moduleDb'

/** A try to store something that nobody has answered. */
export interface Doubt {
  /** What was sent. Empty once several versions may have arrived. */
  version: string
  /** The ids of all records like it, from before the first try. */
  before: string[]
}

/** What somebody was writing in a form when he was interrupted. */
export interface Draft {
  id: number
  /** The user whose it is. */
  writer: string
  /** Names the record, or the new one that it was to become. */
  record: string
  /** That record as the service had it then; empty for a new one. */
  stored: string
  text: string
  doubt?: Doubt
  writtenAt?: number
}

/** The list of drafts outlasts every session, unless the writer ends it himself. */
export const DRAFTS = { moduleKey: 'DRAFTS' }

export const allDrafts = () => dbLocal(DRAFTS).dbPeek<Draft[]>('list') ?? []

/** Deletes the files that no draft names any more as well. */
export function replaceDrafts(drafts: Draft[]) {
  const before = JSON.stringify(allDrafts())
  dbLocal(DRAFTS).dbSet('list', drafts)
  forgetFiles(before, JSON.stringify(drafts))
}

/** Deletes files that no draft names. To be called only once the last form has closed. */
export const forgetOtherFiles = () => forgetUnnamed(JSON.stringify(allDrafts()))

const without = (gone: (draft: Draft) => boolean) => allDrafts().filter((draft) => !gone(draft))

export const storeDraft = (draft: Draft) =>
  replaceDrafts([...without(({ id }) => id === draft.id), { ...draft, writtenAt: Date.now() }])
export const deleteDraft = (gone: number) => replaceDrafts(without(({ id }) => id === gone))
export const deleteDraftsOf = (user: string) => replaceDrafts(without(({ writer }) => writer === user))

const KEPT = 90 * 86_400_000
/** No draft is older than this. An earlier date, or one after today, comes from a phone that had lost its clock. */
const FIRST_DATE = Date.UTC(2026, 11, 24)

/** Deletes the drafts of whoever never comes back. One without a sound date counts from now on. */
export function forgetOldDrafts() {
  const now = Date.now()
  const dated = allDrafts().map((draft) => {
    const { writtenAt = 0 } = draft
    return { ...draft, writtenAt: writtenAt < FIRST_DATE || writtenAt > now ? now : writtenAt }
  })
  if (dated.length) replaceDrafts(dated.filter(({ writtenAt }) => now - writtenAt < KEPT))
}
