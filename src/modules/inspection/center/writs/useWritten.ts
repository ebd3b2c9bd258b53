import { computed, ref } from 'vue'
import { ask } from '@/common/dialog'
import { toast } from '@/common/toast'
import type { FormField } from '@/components/form/fields'
import { type Opened, useUnsaved } from '@/components/form/unsaved'
import type { Writ } from '../recordApi'
import { changesIn } from './writDraft'

/** What the draft keeps: the rest of the writ is loaded again, since the service may have changed it. */
interface Written {
  /** The fields that the writer has changed. */
  changes: Partial<Writ>
  /** The service's text on what was found on site, as the writer last saw it. */
  found?: string
}

/** A writ as the service has it, with the changes of its writer. */
export function useWritten(opened: Writ, fields: FormField[], ...draft: [kind: string, opened: Opened, from: string]) {
  const { hiddenAcindent: found } = opened
  const written = ref<Written>({ changes: {}, found })
  const writ = computed<Writ>({
    get: () => ({ ...opened, ...written.value.changes }),
    set(now) {
      written.value = { ...written.value, changes: changesIn(fields, opened, now) }
    },
  })
  const { isRestored, untilStored, once } = useUnsaved(written, ...draft)

  /**
   * The writer and the service can both change the text on what was found. If both did, the writer chooses one. If he
   * doesn't answer, he is asked again the next time.
   */
  async function settleFound() {
    const { changes, found: known } = written.value
    const isOwn = changes.hiddenAcindent !== undefined && changes.hiddenAcindent !== found
    if (isOwn && known !== found) {
      toast.forget()
      const takesFound = await ask({
        title: '以哪一份为准？',
        message: `已恢复您填写的“违法行为和事故隐患”，但检查记录中的内容此后已更新为：${found ?? ''}`,
        confirm: '更新后的内容',
        cancel: '我填写的内容',
      })
      if (!takesFound) return
      writ.value = { ...writ.value, hiddenAcindent: found }
    }
    written.value = { ...written.value, found }
  }
  if (isRestored.value) settleFound()

  return { writ, untilStored, once }
}
