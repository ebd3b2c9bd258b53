import { saying } from '@/common/failure'
import { dataOf } from '@/common/request/unwrap'
import type { UploadedFile } from '@/components/form/fields'
import { sendFiles } from '@/components/form/outbox'
import { mineAlarmCenterApi, type UploadedAttachment } from '../api'

export interface VoiceNote extends UploadedFile {
  /** How long it is, with one decimal. */
  seconds: string
  /** The name under which the phone plays it. */
  recording: string
}

/** The files of a disposal. Each is sent once, however often the user tries to store the disposal. */
export interface Attachments {
  photos: UploadedFile[]
  notes: VoiceNote[]
}
export const noAttachments: Attachments = { photos: [], notes: [] }

async function upload(file: File): Promise<UploadedFile> {
  const kind = file.type.startsWith('audio') ? '.wav' : '.png'
  const id = await dataOf(mineAlarmCenterApi.uploadByName(file, kind), '上传附件失败')
  if (String(id) === '') throw new Error('上传附件失败')
  return { id: String(id), fileName: kind, path: '' }
}

/** Stores the voice notes and then the photos. The disposal names them as in the answer. */
export async function storeAttachments({ photos, notes }: Attachments, typeCode: string, typeName?: string) {
  const stored = await sendFiles([...notes, ...photos], upload).catch(saying('上传附件失败'))
  return stored.map(
    ({ id }): UploadedAttachment => ({
      uploadFileId: id,
      attachmentCategoryGroup: 'ALARM_HANDLE_OPERATE',
      attachmentCategoryGroupName: '报警处置操作',
      attachmentCategory: typeCode,
      attachmentCategoryName: typeName,
    }),
  )
}
