import { onUnmounted, type Ref } from 'vue'
import { useRoute } from 'vue-router'
import { toast } from '@/common/toast'
import { useAuthorization } from '@/modules/UNION_APP/store'

/** By their writers and the screens they stood on; in memory alone. */
const unsaved = new Map<string, unknown>()

/**
 * After hours underground a session has often expired, which only the save brings to light. What was written then waits
 * on its screen for its writer, and for nobody else. Answers whether something did.
 */
export function outlastSession<Draft>(draft: Ref<Draft>) {
  const authorization = useAuthorization()
  const key = `${authorization.userInfo.userDTO?.id} ${useRoute().fullPath}`
  const written = unsaved.get(key)
  if (written) {
    draft.value = written as Draft
    unsaved.delete(key)
    toast.hint('已恢复未保存的内容')
  }
  onUnmounted(() => {
    if (!authorization.accessToken) unsaved.set(key, draft.value)
  })
  return Boolean(written)
}
