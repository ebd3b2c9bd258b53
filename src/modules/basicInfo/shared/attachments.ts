/*
 * Reads which kinds of picture a group has and which pictures a record has stored. A group's code
 * gives its categories, and a record's id with a group and a category gives the stored files,
 * which storedPictures flattens into the shape that the form fields use. The caller passes the
 * service, and so decides whether loading and failures are shown.
 */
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

/** A kind of picture that the records of a group have. */
export interface PictureCategory {
  dictCode: string | number
  dictName: string
}

/**
 * Only get is asked for, so nothing here can write through the service.
 */
type Calls = Pick<ReturnType<typeof service>, 'get'>

export const categoriesOf = (calls: Calls, dictCode: string, failure?: string) =>
  listOf(
    calls.get<PictureCategory[] | null>(path`/enterprisee-services/dict/initDict/getInitDictByCode`, { dictCode }),
    failure,
  )

interface StoredFile {
  uploadFileId: string | number
  viewUrl?: string | null
  /** The ending of the file's name. */
  originType?: string | null
}

/**
 * The id may come as a number and becomes text. File 42 without an ending is named 42.jpg, also
 * when the ending is an empty string, because || is used.
 */
const pictureOf = ({ uploadFileId, viewUrl, originType }: StoredFile): UploadedFile => ({
  id: String(uploadFileId),
  fileName: `${uploadFileId}.${originType || 'jpg'}`,
  path: viewUrl ?? '',
})

interface StoredCategory {
  attachmentCategoryName?: string | null
  uploadFileVOS?: StoredFile[] | null
}

/** The stored pictures of a record, sorted by their categories. */
export const storedCategories = (
  calls: Calls,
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

/**
 * Takes the same arguments as storedCategories. The category names are dropped, and a category
 * without files adds nothing.
 */
export async function storedPictures(...asked: Parameters<typeof storedCategories>) {
  const categories = await storedCategories(...asked)
  return categories.flatMap(({ uploadFileVOS }) => (uploadFileVOS ?? []).map(pictureOf))
}
