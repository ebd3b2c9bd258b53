import type { AxiosResponse } from 'axios'
import type { ResponseEnvelope } from '@/common/request/request'
import { dataOf } from '@/common/request/unwrap'
import { uploading } from '@/common/request/uploading'
import type { UploadedFile } from '@/components/form/fields'

/** Files as the insurance service takes them: each by its name, the kind that they all are, and what they belong to. */
export function uploadForm(files: File[], flag: string, kind: string, owner: [field: string, id: string | number]) {
  const form = new FormData()
  for (const file of files) form.append('file', file, file.name)
  form.append('flag', flag)
  form.append('sign', kind)
  form.append(owner[0], String(owner[1]))
  return form
}

/** A signature is waited for. */
export const uploadOptions = (kind: string) => ({ ...uploading, doLoading: kind === 'sign' })

/**
 * The service answers by what text it knows the file, and perhaps with the third part of that where it lies. Without it
 * the phone shows its own copy.
 */
export async function storedFile(
  file: File,
  call: Promise<AxiosResponse<ResponseEnvelope<string | number>>>,
): Promise<UploadedFile> {
  const id = String(await dataOf(call, '上传失败'))
  // Stored without one, the picture would be missing from its record.
  if (!id) throw new Error('上传失败')
  return { id, fileName: file.name, path: id.split(',')[2] || URL.createObjectURL(file) }
}
