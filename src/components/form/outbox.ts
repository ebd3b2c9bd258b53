import { loadingHere } from '@/common/loadingHere'
import { keepFile, reviveFiles, withAddresses } from '@/common/storage/draftFiles'
import { allDrafts, forgetOldDrafts, replaceDrafts } from '@/common/storage/drafts'
import type { UploadedFile } from './fields'

type Upload = (file: File) => Promise<UploadedFile>

/**
 * Files that no service has yet. Underground they wait for a network: they stand in a record like stored ones, under an
 * address of the phone's own, and go out before the record does.
 */
const unsent = new Map<string, { file: File; sending?: Promise<UploadedFile> }>()

export const isUnsent = ({ path }: UploadedFile) => unsent.has(path)

/** Brings back the files of the last run that drafts still name. */
export async function reviveUnsent() {
  forgetOldDrafts()
  const revived = await reviveFiles(JSON.stringify(allDrafts()))
  for (const [path, file] of revived) unsent.set(path, { file })
  const paths = [...revived.keys()]
  if (paths.length) replaceDrafts(allDrafts().map((draft) => ({ ...draft, text: withAddresses(draft.text, paths) })))
}

export function keepUnsent(file: File, recording?: string): UploadedFile {
  const path = keepFile(file, recording)
  unsent.set(path, { file })
  return { id: path, fileName: file.name, path }
}

/** Some services name a file by its whole address. */
export const fileAddress = (base: string, file: UploadedFile) =>
  isUnsent(file) || /^https?:/.test(file.path) ? file.path : base + file.path

/** The file as the service stores it: sent once, however often asked for, and again only after a failure. */
export async function sendFile(file: UploadedFile, upload: Upload): Promise<UploadedFile> {
  const entry = unsent.get(file.path)
  if (!entry) return file
  entry.sending ??= upload(entry.file)
  try {
    return await entry.sending
  } catch (error) {
    entry.sending = undefined
    throw error
  }
}

/**
 * Sends all files of a record that is about to be stored, one after another: a phone underground has little network to
 * share. It may take longer than taps are blocked, so the rest of the record has to be read afterwards. A form that stores
 * something `once` takes the answer back into its draft: else the same files would make it look edited after a restart.
 */
export async function sendFiles(files: UploadedFile[], upload: Upload) {
  if (!files.some(isUnsent)) return files
  const close = loadingHere('上传中...')
  try {
    const stored: UploadedFile[] = []
    for (const file of files) stored.push(await sendFile(file, upload))
    return stored
  } finally {
    close()
  }
}

/** Whether a file was never stored and is gone from the phone. A stored one has an id of its own. */
const isLost = (file?: Partial<UploadedFile>) =>
  typeof file?.path === 'string' &&
  file.path.startsWith('blob:') &&
  !unsent.has(file.path) &&
  (file.id ?? file.path) === file.path

/** Reads a record that was written down as text. Files that the phone had no room to keep are gone from it. */
export function readBack(text: string) {
  let lost = 0
  const read = (json: string): unknown =>
    JSON.parse(json, (_, value) => {
      // Some records hold their files as text.
      if (typeof value === 'string' && /^\[\{.*"path":"blob:/.test(value)) return JSON.stringify(read(value))
      if (!Array.isArray(value)) return value
      const left = value.filter((entry) => !isLost(entry))
      lost += value.length - left.length
      return left
    })
  return { value: read(text), lost }
}
