import { onUnmounted, ReactiveEffect, type Ref, ref } from 'vue'
import { ask, tell } from '@/common/dialog'
import { router } from '@/common/router/router'
import { currentSession } from '@/common/session'
import { allDrafts, type Draft, deleteDraft, storeDraft } from '@/common/storage/drafts'
import { toast } from '@/common/toast'
import { onBackground } from '@/platform/shell'
import { readBack } from './outbox'

/** How long, in milliseconds, nothing changes before it is written down. */
const PAUSE = 1000

/** When somebody last tapped or typed. What changed in a form before that, the app has filled in by itself. */
let lastTouch = 0
for (const touch of ['click', 'input']) {
  window.addEventListener(touch, () => (lastTouch = performance.now()), true)
}

/** The drafts of open forms, and of those that were left while their record was on its way. */
const inHand = new Set<number>()
let lastId = Date.now()

const { history } = router.options
const depth = () => Number(history.state.position)

/** Stores the whole as text once nothing changes any more: for each key that is pressed it would be too much. */
function storeAtPauses(written: Ref<unknown>, store: (text: string) => void) {
  const text = new ReactiveEffect(() => JSON.stringify(written.value))
  let timer: ReturnType<typeof setTimeout> | undefined
  function stop() {
    clearTimeout(timer)
    timer = undefined
  }
  function storeNow() {
    if (!timer) return
    stop()
    store(text.run())
  }
  text.scheduler = () => {
    stop()
    timer = setTimeout(storeNow, PAUSE)
  }
  return { opening: text.run(), stop, storeNow }
}

const nameOf = (kind: string, id: unknown) => `${kind} ${id}`

/** Whether the user has written something in a form of this record that isn't stored yet. */
export function hasUnsaved(kind: string, id: unknown) {
  const writer = currentSession()?.userId
  return allDrafts().some((draft) => draft.writer === writer && draft.record === nameOf(kind, id))
}

/**
 * What is written in a form outlasts the session and the app: it waits there for its writer until it is stored, or until
 * he leaves the form himself. To look at a screen further on is not to leave.
 *
 * `written` holds all of it, with what is being filled in over the form. `record` is what the form opened with, as the
 * service has it, or false where it is only read. Its id names the draft, and where it has changed meanwhile the writer
 * is asked which of the two counts. Without an id it is a new one of its kind, made `from` a scheme, an order or nothing.
 */
export function useUnsaved<Written>(
  written: Ref<Written>,
  kind: string,
  record: { id?: unknown } | false,
  from: unknown = '',
) {
  /** Turns false again when the writer chooses the record as it is stored now. */
  const isRestored = ref(false)
  const writer = currentSession()?.userId
  if (!record || !writer) {
    return { isRestored, keep: () => {}, untilStored: <Answer>(request: Promise<Answer>) => request }
  }

  const opened = written.value
  const openedAt = performance.now()
  const stored = record.id ? JSON.stringify(record) : ''
  const name = record.id ? nameOf(kind, record.id) : `${kind} < ${from}`
  const found = allDrafts().find((draft) => draft.writer === writer && draft.record === name && !inHand.has(draft.id))
  const draft = { id: found?.id ?? ++lastId, writer, record: name, stored }
  inHand.add(draft.id)

  const { opening, stop, storeNow } = storeAtPauses(written, (text) => {
    if (isRestored.value || lastTouch > openedAt) storeDraft({ ...draft, text })
  })
  function forget() {
    stop()
    deleteDraft(draft.id)
  }

  async function restore(found: Draft) {
    const { value, lost } = readBack(found.text)
    written.value = value as Written
    draft.stored = found.stored
    isRestored.value = true
    const losses = lost ? `有${lost}个未上传的照片或文件无法恢复，请重新添加。` : ''
    if (draft.stored !== stored) await askWhichCounts(losses)
    else if (losses) tell(`已恢复未保存的内容。${losses}`)
    else if (!history.state.forward) toast.hint('已恢复未保存的内容')
  }

  /** Whoever doesn't answer keeps what he wrote, and is asked again the next time. */
  async function askWhichCounts(losses: string) {
    const takesStored = await ask({
      title: '以哪一份为准？',
      message: `已恢复您未保存的内容，但这条记录此后已被修改。${losses}`,
      confirm: '修改后的记录',
      cancel: '我填写的内容',
    })
    if (!takesStored) return
    written.value = opened
    draft.stored = stored
    isRestored.value = false
    forget()
  }
  if (found && found.text !== opening) restore(found)

  const depthHere = depth()
  const stopListening = onBackground(storeNow)
  let waits = false
  let isSending = false
  let isClosed = false
  onUnmounted(() => {
    stopListening()
    isClosed = true
    const isLeft = !waits && depth() <= depthHere && currentSession()?.userId === writer
    if (isLeft && !isSending) forget()
    else storeNow()
    if (!isLeft || !isSending) inHand.delete(draft.id)
  })

  return {
    isRestored,
    /** For a form that is about to be built anew under its writer's hands. */
    keep() {
      waits = true
    },
    /** Hands on the answer of the service. What it refuses once the writer has left waits for him. */
    async untilStored<Answer>(request: Promise<Answer>) {
      isSending = true
      try {
        const answer = await request
        forget()
        return answer
      } finally {
        isSending = false
        if (isClosed) inHand.delete(draft.id)
      }
    },
  }
}
