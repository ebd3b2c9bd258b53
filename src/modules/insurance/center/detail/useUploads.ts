import { type Ref, ref } from 'vue'
import type { UploadedFile } from '@/components/form/fields'
import { isUnsent, sendFile } from '@/components/form/outbox'
import type { Id } from '../api'
import { uploadTo, type WrittenContent } from './serviceContent'

/** Sends what was photographed and signed for an order; until a file is stored, it waits in the content. */
export function useUploads(content: Ref<WrittenContent>, order: Id) {
  const uploads = { signature: uploadTo(order, 'sign'), photos: uploadTo(order, 'server') }
  type Kind = keyof typeof uploads
  /** The paths of those on their way. */
  const sending = ref<string[]>([])

  async function send(kind: Kind, file: UploadedFile) {
    sending.value.push(file.path)
    try {
      const stored = await sendFile(file, uploads[kind])
      const renewed = <Entry extends UploadedFile>(entry: Entry) =>
        entry.path === file.path ? { ...entry, ...stored } : entry
      if (kind === 'photos') content.value.photos = content.value.photos.map(renewed)
      else content.value.signature = content.value.signature.map(renewed)
    } finally {
      sending.value = sending.value.filter((path) => path !== file.path)
    }
  }
  function nextUnsent() {
    for (const kind of ['signature', 'photos'] as const) {
      const file = content.value[kind].find(isUnsent)
      if (file) return [kind, file] as const
    }
  }
  /** One after another: a phone underground has little network to share. */
  async function sendWaiting() {
    for (let next = nextUnsent(); next; next = nextUnsent()) await send(...next)
  }
  return { sending, send, sendWaiting }
}
