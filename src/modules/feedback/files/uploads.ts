import type { UploaderFileListItem } from 'vant'
import { computed, ref } from 'vue'
import { toast } from '@/common/toast'
import { whileOpen } from '@/components/latestOnly'
import { accepted, feedbackApi } from '../api'

export const MAX_SIZE = 10_485_760
export const refuseLarge = () => toast.hint('文件限制10M以内')

interface Upload extends UploaderFileListItem {
  /** The stored file's id, once it is there. */
  id?: string
}

/** The files of a form. Each carries the id of its stored copy; one that could not be stored leaves again. */
export function useUploads() {
  const files = ref<Upload[]>([])
  /** What a draft keeps, since it can't hold the files themselves. Set again, they are listed by their names. */
  const stored = computed<{ id: string; name: string }[]>({
    get: () => files.value.flatMap(({ id, file }) => (id ? { id, name: file?.name ?? '' } : [])),
    set(stored) {
      files.value = stored.map(({ id, name }) => ({ id, file: new File([], name) }))
    },
  })
  const uploading = computed(() => files.value.some(({ status }) => status === 'uploading'))
  const isOpen = whileOpen()

  async function send(picked: UploaderFileListItem | UploaderFileListItem[]) {
    const [first] = [picked].flat()
    const item = files.value.find(({ file }) => file === first?.file)
    if (!item?.file) return
    /** Nobody waits for a file that was taken out again, or whose form was left. */
    const isAwaited = () => isOpen() && files.value.includes(item)
    Object.assign(item, { status: 'uploading', message: '0%' })
    try {
      const answer = await accepted(
        feedbackApi.upload(item.file, ({ progress = 0 }) => {
          item.message = `${Math.round(progress * 100)}%`
        }),
      )
      const id = answer.fileData?.[0]?.id
      if (!id) throw new Error('上传失败')
      Object.assign(item, { id, status: 'done', message: '' })
      if (isAwaited()) toast.success('上传成功')
    } catch (error) {
      if (isAwaited()) toast.fail(error)
      files.value = files.value.filter((other) => other !== item)
    }
  }

  return { files, stored, uploading, send }
}
