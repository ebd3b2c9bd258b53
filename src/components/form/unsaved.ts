import { onUnmounted, type Ref, ref } from 'vue'
import { currentSession } from '@/common/session'
import { withoutAddresses } from '@/common/storage/draftFiles'
import { type Draft, deleteDraft, storeDraft } from '@/common/storage/drafts'
import { onBackground } from '@/platform/shell'
import { listsChanged } from '../lists/keptState'
import { followChanges } from './changes'
import { askToDrop, tellOfDraft } from './draftQuestions'
import { recordName, releaseDraft, takeDraft } from './formDrafts'
import { depth, onWayBack } from './leaving'
import { readBack } from './outbox'
import { storeOnce, type Trial } from './storeOnce'

/** What a form opened with: a record as the service has it, a new one, or one that is only read. */
export type Opened = { id?: unknown } | 'new' | 'readOnly'

/** For a record that is only read: there is nothing to keep. */
const withoutDraft = () => ({
  isRestored: ref(false),
  keep: () => {},
  leave: (close: () => void) => close(),
  untilStored: <Answer>(request: Promise<Answer>) => request,
  once: <Id extends string | number>(trial: Trial<Id>) => storeOnce({}, () => {}, '', trial),
})

/**
 * What is written in a form outlasts the session and the app. It waits there for its writer until it is stored, or until he
 * leaves the form himself and says that he means it. Who opens a screen further on does not leave the form.
 *
 * `written` holds all that is written, also what is being filled in over the form. The id of the `opened` record names the
 * draft. A new record has none: its draft is named after what it is made `from`, such as an order, so that each order
 * can have one.
 */
export function useUnsaved<Written>(written: Ref<Written>, kind: string, opened: Opened, from: unknown = '') {
  const writer = currentSession()?.userId
  if (opened === 'readOnly' || !writer) return withoutDraft()

  const blank = written.value
  const id = opened === 'new' ? undefined : opened.id
  const stored = id ? JSON.stringify(opened) : ''
  const { draft, found } = takeDraft(writer, recordName(kind, id, from), stored)
  const changes = followChanges(written, write)
  function write() {
    storeDraft({ ...draft, text: changes.text() })
  }
  function forget() {
    changes.forget()
    draft.doubt = undefined
    deleteDraft(draft.id)
  }

  /** Turns false again when the writer drops his draft. */
  const isRestored = ref(false)
  async function restore(found: Draft) {
    const { value, lost } = readBack(found.text)
    written.value = value as Written
    draft.stored = found.stored
    isRestored.value = true
    changes.countAsTyped()
    const isDropped = await tellOfDraft({
      lost,
      isOutdated: found.stored !== stored,
      isMaybeStored: Boolean(found.doubt) && !stored,
    })
    if (!isDropped) return
    written.value = blank
    draft.stored = stored
    isRestored.value = false
    forget()
  }
  if (found && found.text !== changes.opening) restore(found)

  const depthHere = depth()
  let waits = false
  let isSending = false
  let isClosed = false
  const isOwn = () => currentSession()?.userId === writer
  /** What may have been stored keeps its draft, by which the next try finds it. */
  const isKept = () => waits || isSending || Boolean(draft.doubt) || !isOwn()
  const isChanged = () => changes.isTyped() && changes.text() !== changes.opening
  const mayLeave = async () => isKept() || !isChanged() || askToDrop()

  const stopAsking = onWayBack(mayLeave)
  const stopListening = onBackground(changes.storeNow)
  onUnmounted(() => {
    stopAsking()
    stopListening()
    isClosed = true
    const isLeft = depth() <= depthHere && !isKept()
    if (isLeft) forget()
    else changes.storeNow()
    if (!isSending) releaseDraft(draft)
  })

  return {
    isRestored,
    /** For a form that is about to be built anew under its writer's hands, or that keeps its text when it closes. */
    keep() {
      waits = true
    },
    /** For a form that lies over its screen: closes it, unless its writer would lose something that he means to keep. */
    async leave(close: () => void) {
      if (await mayLeave()) close()
    },
    /** Hands on the answer of the service. What it refuses once the writer has left waits for him. */
    async untilStored<Answer>(request: Promise<Answer>) {
      isSending = true
      // Whoever goes back before the answer finds no old list either.
      listsChanged()
      try {
        const answer = await request
        forget()
        return answer
      } finally {
        isSending = false
        // Whatever the answer was, the record may have changed.
        listsChanged()
        if (isClosed) releaseDraft(draft)
      }
    },
    /** Stores what must not be there twice, whatever became of an earlier try; `by` tells the buttons apart. */
    once: <Id extends string | number>(trial: Trial<Id>, by = '') =>
      storeOnce(draft, write, withoutAddresses(changes.text()) + by, trial),
  }
}
