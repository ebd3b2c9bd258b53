import { currentSession } from '@/common/session'
import { allDrafts, type Draft, forgetOtherFiles } from '@/common/storage/drafts'

/** The draft of an open form, without the text, which the form itself holds. */
export type OpenDraft = Omit<Draft, 'text'>

/** The drafts of open forms, and of those that were left while their record was on its way. No other form takes them. */
const inHand = new Set<number>()
let lastId = Date.now()

/** A new record has no id yet: its draft is named after what the record is made from. */
export const recordName = (kind: string, id: unknown, from?: unknown) => (id ? `${kind} ${id}` : `${kind} < ${from}`)

/** Gives a form its draft, and what the writer has left there if there is something. */
export function takeDraft(writer: string, record: string, stored: string): { draft: OpenDraft; found?: Draft } {
  const found = allDrafts().find((draft) => draft.writer === writer && draft.record === record && !inHand.has(draft.id))
  const draft = { id: found?.id ?? ++lastId, writer, record, stored, doubt: found?.doubt }
  inHand.add(draft.id)
  return { draft, found }
}

export function releaseDraft({ id }: OpenDraft) {
  inHand.delete(id)
  if (!inHand.size) forgetOtherFiles()
}

/** What the user has written about records of this `kind` and not stored yet. `about` is the id of the record. */
export function ownDrafts(kind: string) {
  const writer = currentSession()?.userId
  return allDrafts()
    .filter((draft) => draft.writer === writer && draft.record.startsWith(`${kind} `))
    .map((draft) => ({ ...draft, about: draft.record.slice(kind.length + 1) }))
}

/** Whether the user has written something in a form of this record that isn't stored yet. */
export const hasUnsaved = (kind: string, id: unknown) => ownDrafts(kind).some(({ about }) => about === String(id))
