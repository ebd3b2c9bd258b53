import { textOf } from '@/common/utils/textOf'
import type { UploadedFile } from '@/components/form/fields'
import { isUnsent, sendFiles } from '@/components/form/outbox'
import type { AttachmentRef, PictureCategory } from '@/modules/basicInfo/shared/attachments'
import type { MineRecord } from '@/modules/basicInfo/shared/records'
import { mineBasicInfoEditApi } from '../api'
import type { FieldConfig, PictureGroup } from '../form/fields'
import { type FormTable, fieldsOf } from './table'

/** A record while its form is open. */
export interface Written {
  record: MineRecord
  /** Whether the stored pictures of a field have loaded. If the record was saved before that, it would lose them. */
  arrived: Record<string, boolean>
  /** Each category has a box for pictures. They are part of the draft: its pictures belong to them. */
  categories: PictureCategory[]
  /** The values of all fields, for each version that was sent. They find a record whose answer was lost. */
  sent?: string[][]
}

/** A name for pictures without a description. */
export const anyName = () => `${Math.random()}.jpg`

export const boxesOf = ({ boxes }: FormTable, categories: PictureCategory[]) =>
  categories.map(
    ({ dictCode, dictName }): FieldConfig => ({
      prop: `${boxes?.group}/${dictCode}`,
      label: dictName,
      type: 'UPLOAD',
      pictures: {
        group: boxes?.group ?? '',
        groupName: boxes?.groupName ?? '',
        categoryOf: () => [dictCode, dictName],
        sentAs: 'businessUploadFiles',
        fileName: anyName,
      },
    }),
  )

type PictureField = FieldConfig & { pictures: PictureGroup }
const picturesOf = (table: FormTable, categories: PictureCategory[]) =>
  [...fieldsOf(table), ...boxesOf(table, categories)].filter((field): field is PictureField => Boolean(field.pictures))
const filesIn = (record: MineRecord, prop: string) => (record[prop] ?? []) as UploadedFile[]

/** The record without its pictures, which have a request of their own. */
export function withoutPictures(record: MineRecord, table: FormTable, categories: PictureCategory[]) {
  const rest = { ...record }
  for (const { prop, pictures } of picturesOf(table, categories)) {
    delete rest[prop]
    delete rest[pictures.sentAs]
  }
  return rest
}

/** What the form of a record begins with. Stored pictures are asked for by their category. */
export function opened(row: MineRecord, table: FormTable, categories: PictureCategory[] = []): Written {
  const stored = picturesOf(table, categories).filter(({ pictures }) => row.id && textOf(pictures.categoryOf(row)[0]))
  return {
    record: withoutPictures(row, table, categories),
    arrived: Object.fromEntries(stored.map(({ prop }) => [prop, false])),
    categories,
  }
}

export const isWaiting = ({ arrived }: Written) => Object.values(arrived).includes(false)

/** Loads the stored pictures that are still missing, and puts them before those that were taken meanwhile. */
export function joinStored(current: () => Written, table: FormTable) {
  async function join({ prop, pictures: { group, categoryOf } }: PictureField) {
    const { record } = current()
    const stored = await mineBasicInfoEditApi.pictures(record, group, textOf(categoryOf(record)[0]))
    const written = current()
    if (written.arrived[prop] !== false) return
    written.record[prop] = [...stored, ...filesIn(written.record, prop)]
    written.arrived[prop] = true
  }
  const { arrived, categories } = current()
  return Promise.all(
    picturesOf(table, categories)
      .filter(({ prop }) => arrived[prop] === false)
      .map(join),
  )
}

/** Uploads all new pictures, also those taken meanwhile. Returns the stored files by the paths of the new ones. */
export async function sendPictures(current: () => Written, table: FormTable) {
  const sent = new Map<string, UploadedFile>()
  function unsent() {
    const { record, categories } = current()
    const files = picturesOf(table, categories).flatMap(({ prop }) => filesIn(record, prop))
    return files.filter((file) => isUnsent(file) && !sent.has(file.path))
  }
  for (let next = unsent(); next.length; next = unsent()) {
    const stored = await sendFiles(next, mineBasicInfoEditApi.upload)
    next.forEach(({ path }, place) => {
      sent.set(path, stored[place] as UploadedFile)
    })
  }
  return sent
}

/**
 * The record with references in place of its pictures. The service removes every picture that isn't in the list. So an
 * empty list is sent only if it is known which pictures the record had.
 */
export function withReferences(
  record: MineRecord,
  table: FormTable,
  { arrived, categories }: Written,
  sent: Map<string, UploadedFile>,
) {
  const lists: Record<string, AttachmentRef[]> = table.boxes && !record.id ? { businessUploadFiles: [] } : {}
  for (const { prop, pictures } of picturesOf(table, categories)) {
    const files = filesIn(record, prop)
    if (!files.length && !arrived[prop]) continue
    const [category, categoryName] = pictures.categoryOf(record)
    const references = files.map((file) => ({
      attachmentCategoryGroup: pictures.group,
      attachmentCategoryGroupName: pictures.groupName,
      attachmentCategory: textOf(category),
      attachmentCategoryName: categoryName as string | undefined,
      uploadFileId: (sent.get(file.path) ?? file).id,
    }))
    lists[pictures.sentAs] = [...(lists[pictures.sentAs] ?? []), ...references]
  }
  return { ...withoutPictures(record, table, categories), ...lists }
}
