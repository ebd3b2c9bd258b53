import { type Ref, ref } from 'vue'
import type { UploadedFile } from '@/components/form/fields'
import { isUnsent, sendFile } from '@/components/form/outbox'

interface SignedPhotos {
  photos: UploadedFile[]
  signature: UploadedFile[]
}
type Kind = keyof SignedPhotos

/** Sends what was photographed and signed; until a file is stored, it waits in the content. */
export function useUploads<Content extends SignedPhotos>(
  content: Ref<Content>,
  uploads: Record<Kind, (file: File) => Promise<UploadedFile>>,
) {
  /** The paths of the files that are being sent. */
  const sending = ref<string[]>([])

  async function send(kind: Kind, file: UploadedFile) {
    sending.value.push(file.path)
    try {
      const stored = await sendFile(file, uploads[kind])
      const files = content.value[kind].map((entry) => (entry.path === file.path ? { ...entry, ...stored } : entry))
      content.value = { ...content.value, [kind]: files }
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
