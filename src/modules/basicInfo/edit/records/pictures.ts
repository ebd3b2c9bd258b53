import { textOf } from '@/common/utils/textOf'
import type { UploadedFile } from '@/components/form/fields'
import { isUnsent, sendFiles } from '@/components/form/outbox'
import type { AttachmentRef } from '@/modules/basicInfo/shared/attachments'
import type { MineRecord } from '@/modules/basicInfo/shared/records'
import { type DictNode, mineBasicInfoEditApi } from '../api'
import type { FieldConfig, PictureGroup } from '../form/fields'
import { type FormTable, fieldsOf } from './table'

/** A record in its form. */
export interface Written {
  record: MineRecord
  /** For each field that has stored pictures, whether they have come. Saved before that, the record would lose them. */
  arrived: Record<string, boolean>
  /** Each has a box for pictures. They stay with what was written: without them, its pictures would belong nowhere. */
  categories: DictNode[]
  /** The texts of each version that went out, field by field. */
  sent?: string[][]
}

/** For pictures that nothing tells apart. */
export const anyName = () => `${Math.random()}.jpg`

export const boxesOf = ({ boxes }: FormTable, categories: DictNode[]) =>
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
const picturesOf = (table: FormTable, categories: DictNode[]) =>
  [...fieldsOf(table), ...boxesOf(table, categories)].filter((field): field is PictureField => Boolean(field.pictures))
const filesIn = (record: MineRecord, prop: string) => (record[prop] ?? []) as UploadedFile[]

/** The record alone: its pictures are asked for by themselves. */
export function withoutPictures(record: MineRecord, table: FormTable, categories: DictNode[]) {
  const rest = { ...record }
  for (const { prop, pictures } of picturesOf(table, categories)) {
    delete rest[prop]
    delete rest[pictures.sentAs]
  }
  return rest
}

/** A record as its form opens with it. Without a category nothing can be asked for. */
export function opened(row: MineRecord, table: FormTable, categories: DictNode[] = []): Written {
  const stored = picturesOf(table, categories).filter(({ pictures }) => row.id && textOf(pictures.categoryOf(row)[0]))
  return {
    record: withoutPictures(row, table, categories),
    arrived: Object.fromEntries(stored.map(({ prop }) => [prop, false])),
    categories,
  }
}

export const isWaiting = ({ arrived }: Written) => Object.values(arrived).includes(false)

/** Asks for the stored pictures that have yet to come. They join those that were taken meanwhile. */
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

/** Sends what no service has yet, also what is taken meanwhile. Answers with the stored files by their former paths. */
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
 * The record with references in place of its pictures. What isn't among them is no longer attached to it: a list without
 * any goes out only where it is known what the record had.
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
