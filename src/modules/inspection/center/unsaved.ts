import { onUnmounted, type Ref } from 'vue'
import { useRoute } from 'vue-router'
import { toast } from '@/common/toast'
import { useAuthorization } from '@/modules/account/store'

/** By their writers and the screens they stood on; in memory alone. */
const unsaved = new Map<string, { draft: unknown; lostSession: boolean }>()

/**
 * What was written waits on its screen for its writer, and for nobody else: where `keep` was called before he was led
 * away, and where his session ended, which after hours underground only the save brings to light.
 */
export function useUnsaved<Draft>(draft: Ref<Draft>) {
  const authorization = useAuthorization()
  const key = `${authorization.userInfo.userDTO?.id} ${useRoute().fullPath}`
  const keep = () => unsaved.set(key, { draft: draft.value, lostSession: !authorization.accessToken })

  const found = unsaved.get(key)
  unsaved.delete(key)
  if (found) draft.value = found.draft as Draft
  if (found?.lostSession) toast.hint('已恢复未保存的内容')
  onUnmounted(() => {
    if (!authorization.accessToken) keep()
  })
  return { isRestored: Boolean(found), keep }
}
