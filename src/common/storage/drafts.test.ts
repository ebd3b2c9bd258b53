/*
 * Runs the draft list against a faked clock and a faked file system. Both tests share the one
 * stored list, which the first leaves empty for the second.
 */
import { expect, it, vi } from 'vitest'
import { keepFile } from './draftFiles'
import { allDrafts, DRAFTS, deleteDraft, forgetOldDrafts, storeDraft } from './drafts'
import { dbLocal } from './moduleDb'

const draft = { id: 1, writer: '7', record: 'report < ', stored: '', text: '' }
const DAY = 86_400_000

it('keeps a draft for 90 days after it was last written, and one without a date from now on', () => {
  vi.useFakeTimers({ now: new Date('2027-01-01') })
  // Set directly, draft 1 has no `writtenAt`, whereas `storeDraft` stamps draft 2 with 1 January.
  // The first clean-up on day 10 dates draft 1, so it goes on day 100, ten days after draft 2: an
  // age of exactly 90 days is already too old.
  dbLocal(DRAFTS).dbSet('list', [draft])
  storeDraft({ ...draft, id: 2 })
  const left = (days: number) => {
    vi.setSystemTime(Date.now() + days * DAY)
    forgetOldDrafts()
    return allDrafts().map(({ id }) => id)
  }
  expect(left(10)).toEqual([1, 2])
  expect(left(80)).toEqual([1])
  expect(left(10)).toEqual([])
  vi.useRealTimers()
})

it('deletes a recording from the phone once no draft has its note any more', async () => {
  const recordings = new Set(['17.wav', '18.wav'])
  const getFile = (name: string, _: object, found: (file: object) => void) =>
    found({ remove: () => recordings.delete(name) })
  vi.stubGlobal('resolveLocalFileSystemURL', (_: string, found: (root: object) => void) => found({ getFile }))
  const notes = [...recordings].map((name) => keepFile(new File([], '.wav'), name))
  storeDraft({ ...draft, text: JSON.stringify(notes) })
  // The same id replaces the first version, so only the note of 18.wav is still named.
  storeDraft({ ...draft, text: JSON.stringify(notes.slice(1)) })
  document.dispatchEvent(new Event('deviceready'))
  await expect.poll(() => [...recordings]).toEqual(['18.wav'])
  deleteDraft(draft.id)
  document.dispatchEvent(new Event('deviceready'))
  await expect.poll(() => [...recordings]).toEqual([])
})
