import { onUnmounted, type Ref, ref } from 'vue'
import { ask, tell } from '@/common/dialog'
import { currentSession } from '@/common/session'
import { withoutAddresses } from '@/common/storage/draftFiles'
import { allDrafts, type Draft, deleteDraft, forgetOtherFiles, storeDraft } from '@/common/storage/drafts'
import { toast } from '@/common/toast'
import { onBackground } from '@/platform/shell'
import { listsChanged } from '../lists/keptState'
import { followChanges } from './changes'
import { askToDrop, depth, isBackFromFurtherOn, onWayBack } from './leaving'
import { readBack } from './outbox'
import { storeOnce, type Trial } from './storeOnce'

/** The drafts of open forms, and of those that were left while their record was on its way. */
const inHand = new Set<number>()
let lastId = Date.now()

function release(draft: number) {
  inHand.delete(draft)
  if (!inHand.size) forgetOtherFiles()
}

const nameOf = (kind: string, id: unknown) => `${kind} ${id}`

/** Whether the user has written something in a form of this record that isn't stored yet. */
export function hasUnsaved(kind: string, id: unknown) {
  const writer = currentSession()?.userId
  return allDrafts().some((draft) => draft.writer === writer && draft.record === nameOf(kind, id))
}

/** What a form opened with: a record as the service has it, a new one, or one that is only read. */
export type Opened = { id?: unknown } | 'new' | 'readOnly'

/**
 * What is written in a form outlasts the session and the app: it waits there for its writer until it is stored, or until
 * he leaves the form himself and says that he means it. To look at a screen further on is not to leave.
 *
 * `written` holds all of it, with what is being filled in over the form. The id of the
 * `opened` record names the draft, and where it has changed meanwhile the writer is asked which of the two counts. Without
 * an id it is a new one of its kind, made `from` a scheme, an order or nothing.
 */
export function useUnsaved<Written>(written: Ref<Written>, kind: string, opened: Opened, from: unknown = '') {
  /** Turns false again when the writer chooses the record as it is stored now. */
  const isRestored = ref(false)
  const writer = currentSession()?.userId
  if (opened === 'readOnly' || !writer) {
    return {
      isRestored,
      keep: () => {},
      leave: (run: () => void) => run(),
      untilStored: <Answer>(request: Promise<Answer>) => request,
      once: <Id extends string | number>(trial: Trial<Id>) => storeOnce({}, () => {}, '', trial),
    }
  }

  const blank = written.value
  const id = opened === 'new' ? undefined : opened.id
  const stored = id ? JSON.stringify(opened) : ''
  const name = id ? nameOf(kind, id) : `${kind} < ${from}`
  const found = allDrafts().find((draft) => draft.writer === writer && draft.record === name && !inHand.has(draft.id))
  const draft: Omit<Draft, 'text'> = { id: found?.id ?? ++lastId, writer, record: name, stored, doubt: found?.doubt }
  inHand.add(draft.id)

  const changes = followChanges(written, write)
  function write() {
    storeDraft({ ...draft, text: changes.text() })
  }
  function forget() {
    changes.forget()
    draft.doubt = undefined
    deleteDraft(draft.id)
  }

  async function restore(found: Draft) {
    const { value, lost } = readBack(found.text)
    written.value = value as Written
    draft.stored = found.stored
    isRestored.value = true
    changes.countAsTyped()
    const losses = lost ? `有${lost}个未上传的照片或文件无法恢复，请重新添加。` : ''
    if (draft.stored !== stored) await askWhichCounts(losses)
    else if (draft.doubt && !stored && !isBackFromFurtherOn()) await askWhetherDone(losses)
    else if (losses) tell(`已恢复未保存的内容。${losses}`)
    else if (!isBackFromFurtherOn()) toast.hint('已恢复未保存的内容')
  }

  /** Whoever doesn't answer keeps what he wrote, and is asked again the next time. */
  async function askWhichCounts(losses: string) {
    const takesStored = await ask({
      title: '以哪一份为准？',
      message: `已恢复您未保存的内容，但这条记录此后已被修改。${losses}`,
      confirm: '修改后的记录',
      cancel: '我填写的内容',
    })
    if (takesStored) beginAnew()
  }

  /**
   * A new record whose answer got lost may well be in its list, where its writer has seen it: then he comes for the next
   * one, which must not take its place.
   */
  async function askWhetherDone(losses: string) {
    const isDone = await ask({
      title: '继续上次的内容？',
      message: `上次提交后没有收到答复，可能已经提交成功。${losses}`,
      confirm: '重新填写',
      cancel: '继续上次的内容',
    })
    if (isDone) beginAnew()
  }

  function beginAnew() {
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
  const isHis = () => currentSession()?.userId === writer
  /** What may have been stored keeps its draft, by which the next try finds it. */
  const isKept = () => waits || isSending || Boolean(draft.doubt) || !isHis()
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
    if (!isSending) release(draft.id)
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
      listsChanged()
      try {
        const answer = await request
        forget()
        return answer
      } finally {
        isSending = false
        // Whatever the answer was, the record may have changed.
        listsChanged()
        if (isClosed) release(draft.id)
      }
    },
    /** Stores what must not be there twice, whatever became of an earlier try; `by` tells the buttons apart. */
    once: <Id extends string | number>(trial: Trial<Id>, by = '') =>
      storeOnce(draft, write, withoutAddresses(changes.text()) + by, trial),
  }
}
