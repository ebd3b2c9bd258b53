import { ask, tell } from '@/common/dialog'
import { toast } from '@/common/toast'
import { isBackFromFurtherOn } from './leaving'

/** Before the writer leaves a form for good. */
export const askToDrop = () =>
  ask({
    title: '离开本页？',
    message: '您填写的内容尚未提交，离开后将不会保留。',
    confirm: '离开',
    cancel: '继续填写',
  })

/** Whoever doesn't answer keeps what he wrote, and is asked again the next time. */
const askWhichCounts = (losses: string) =>
  ask({
    title: '以哪一份为准？',
    message: `已恢复您未保存的内容，但这条记录此后已被修改。${losses}`,
    confirm: '修改后的记录',
    cancel: '我填写的内容',
  })

/**
 * A new record whose answer got lost may well be in its list, where its writer has seen it. Then he comes to write the next
 * one, which must not take its place.
 */
const askWhetherDone = (losses: string) =>
  ask({
    title: '继续上次的内容？',
    message: `上次提交后没有收到答复，可能已经提交成功。${losses}`,
    confirm: '重新填写',
    cancel: '继续上次的内容',
  })

interface Restored {
  /** How many photos and files could not be brought back. */
  lost: number
  /** Somebody has changed the record since. */
  isOutdated: boolean
  /** A new record that was sent, and may be stored. */
  isMaybeStored: boolean
}

/**
 * Tells the writer that his draft is back in the form. Where it may not count any more he is asked: true if he drops it,
 * and begins with the record as it is stored, or with a new one.
 */
export function tellOfDraft({ lost, isOutdated, isMaybeStored }: Restored): boolean | Promise<boolean> {
  const losses = lost ? `有${lost}个未上传的照片或文件无法恢复，请重新添加。` : ''
  if (isOutdated) return askWhichCounts(losses)
  if (isMaybeStored && !isBackFromFurtherOn()) return askWhetherDone(losses)
  if (losses) tell(`已恢复未保存的内容。${losses}`)
  else if (!isBackFromFurtherOn()) toast.hint('已恢复未保存的内容')
  return false
}
