import { path, type service } from '@/common/request/service'
import { listOf } from '@/common/request/unwrap'
import type { UploadedFile } from '@/components/form/fields'

/** A stored file that a record refers to. */
export interface AttachmentRef {
  attachmentCategoryGroup: string
  attachmentCategoryGroupName: string
  attachmentCategory: string
  attachmentCategoryName?: string
  uploadFileId: string
}

interface StoredFile {
  uploadFileId: string | number
  viewUrl?: string | null
  /** Its ending. */
  originType?: string | null
}

const pictureOf = ({ uploadFileId, viewUrl, originType }: StoredFile): UploadedFile => ({
  id: String(uploadFileId),
  fileName: `${uploadFileId}.${originType || 'jpg'}`,
  path: viewUrl ?? '',
})

/** The pictures of one category that a record already has. */
export async function storedPictures(
  calls: Pick<ReturnType<typeof service>, 'get'>,
  record: { id?: unknown },
  attachmentCategoryGroup: string,
  attachmentCategory: string,
) {
  const categories = await listOf(
    calls.get<{ uploadFileVOS?: StoredFile[] | null }[] | null>(
      path`/enterprisee-services/fileOperator/bussinessUploadFile/viewBusinessUploadFile`,
      { businessKey: record.id, attachmentCategoryGroup, attachmentCategory },
    ),
  )
  return categories.flatMap(({ uploadFileVOS }) => (uploadFileVOS ?? []).map(pictureOf))
}
