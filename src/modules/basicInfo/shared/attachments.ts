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

interface StoredCategory {
  attachmentCategoryName?: string | null
  uploadFileVOS?: StoredFile[] | null
}

/** What a record has by way of pictures, by their category. */
export const storedCategories = (
  calls: Pick<ReturnType<typeof service>, 'get'>,
  record: { id?: unknown },
  attachmentCategoryGroup: string,
  attachmentCategory: string,
  failure?: string,
) =>
  listOf(
    calls.get<StoredCategory[] | null>(
      path`/enterprisee-services/fileOperator/bussinessUploadFile/viewBusinessUploadFile`,
      { businessKey: record.id, attachmentCategoryGroup, attachmentCategory },
    ),
    failure,
  )

/** The pictures of one category that a record already has. */
export async function storedPictures(...asked: Parameters<typeof storedCategories>) {
  const categories = await storedCategories(...asked)
  return categories.flatMap(({ uploadFileVOS }) => (uploadFileVOS ?? []).map(pictureOf))
}
