import { dbLocal } from './moduleDb'

/** What somebody was writing in a form when he was interrupted. */
export interface Draft {
  id: number
  /** The user whose it is. */
  writer: string
  /** The record that it is a version of, or the new one that it was to become. */
  record: string
  /** That record as the service had it then; empty for a new one. */
  stored: string
  text: string
}

/** Its list outlasts every session but the one that its writer ends himself. */
export const DRAFTS = { moduleKey: 'DRAFTS' }

export const allDrafts = () => dbLocal(DRAFTS).dbPeek<Draft[]>('list') ?? []

function keepOnly(wanted: (draft: Draft) => boolean, ...added: Draft[]) {
  dbLocal(DRAFTS).dbSet('list', [...allDrafts().filter(wanted), ...added])
}

export const storeDraft = (draft: Draft) => keepOnly(({ id }) => id !== draft.id, draft)
export const deleteDraft = (gone: number) => keepOnly(({ id }) => id !== gone)
export const deleteDraftsOf = (user: string) => keepOnly(({ writer }) => writer !== user)
