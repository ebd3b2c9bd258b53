import type { AxiosResponse } from 'axios'
import type { ResponseEnvelope } from '@/common/request/request'
import { dataOf } from '@/common/request/unwrap'
import { uploading } from '@/common/request/uploading'
import type { UploadedFile } from '@/components/form/fields'

/** The user waits for a signature, but not for a photo. */
export const uploadOptions = (kind: string) => ({ ...uploading, doLoading: kind === 'sign' })

/**
 * The service answers with the text by which it knows the file. The third part of that text may be the file's address;
 * without it the phone shows its own copy.
 */
export async function storedFile(
  file: File,
  call: Promise<AxiosResponse<ResponseEnvelope<string | number>>>,
): Promise<UploadedFile> {
  const id = String(await dataOf(call, '上传失败'))
  // Without that text, the picture would be missing from its record.
  if (!id) throw new Error('上传失败')
  return { id, fileName: file.name, path: id.split(',')[2] || URL.createObjectURL(file) }
}
