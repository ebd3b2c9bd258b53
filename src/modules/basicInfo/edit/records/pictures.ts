import type { UploadedFile } from '@/components/form/fields'
import { sendFiles } from '@/components/form/outbox'
import type { AttachmentRef } from '../../shared/attachments'
import type { MineRecord } from '../../shared/records'
import { type DictNode, mineBasicInfoEditApi } from '../api'
import type { FieldConfig, PictureGroup } from '../form/fields'
import { type FormTable, fieldsOf } from './table'

/** A record in its form. */
export interface Written {
  record: MineRecord
  /** Fields whose stored pictures have yet to come. Saved without them, the record would lose them. */
  waiting: string[]
  /** Each has a box for pictures. They stay with what was written: without them, its pictures would belong nowhere. */
  categories: DictNode[]
}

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
        fileName: () => String(Math.random()),
      },
    }),
  )

type PictureField = FieldConfig & { pictures: PictureGroup }
const hasPictures = (field: FieldConfig): field is PictureField => Boolean(field.pictures)
const filesIn = (record: MineRecord, prop: string) => record[prop] as UploadedFile[] | undefined

/** The record alone: its pictures are asked for by themselves. */
export function withoutPictures(record: MineRecord, fields: FieldConfig[]) {
  const rest = { ...record }
  for (const { prop, pictures } of fields.filter(hasPictures)) {
    delete rest[prop]
    delete rest[pictures.sentAs]
  }
  return rest
}

/** A record as its form opens with it. Without a category nothing can be asked for, and nothing is sent either. */
export function opened(row: MineRecord, table: FormTable, categories: DictNode[] = []): Written {
  const fields = [...fieldsOf(table), ...boxesOf(table, categories)]
  const stored = fields.filter(hasPictures).filter(({ pictures }) => row.id && pictures.categoryOf(row)[0])
  return { record: withoutPictures(row, fields), waiting: stored.map(({ prop }) => prop), categories }
}

/** Asks for the stored pictures that have yet to come. They join those that were taken meanwhile. */
export function joinStored(current: () => Written, fields: FieldConfig[]) {
  async function join({ prop, pictures: { group, categoryOf } }: PictureField) {
    const { record } = current()
    const stored = await mineBasicInfoEditApi.pictures(record, group, String(categoryOf(record)[0]))
    const written = current()
    if (!written.waiting.includes(prop)) return
    written.record[prop] = [...stored, ...(filesIn(written.record, prop) ?? [])]
    written.waiting = written.waiting.filter((other) => other !== prop)
  }
  const waiting = fields.filter(hasPictures).filter(({ prop }) => current().waiting.includes(prop))
  return Promise.all(waiting.map(join))
}

/** Sends what no service has yet, and answers with the files of each field. */
export async function storeAll(record: MineRecord, fields: FieldConfig[]) {
  const stored: [field: PictureField, files: UploadedFile[]][] = []
  for (const field of fields.filter(hasPictures)) {
    const files = filesIn(record, field.prop)
    if (files) stored.push([field, await sendFiles(files, mineBasicInfoEditApi.upload)])
  }
  return stored
}

/** The record with references in place of its pictures. What isn't among them is no longer attached to it. */
export function withReferences(record: MineRecord, stored: Awaited<ReturnType<typeof storeAll>>) {
  const lists: Record<string, AttachmentRef[]> = {}
  for (const [{ pictures }, files] of stored) {
    const [category, categoryName] = pictures.categoryOf(record)
    const references = files.map(({ id }) => ({
      attachmentCategoryGroup: pictures.group,
      attachmentCategoryGroupName: pictures.groupName,
      attachmentCategory: String(category ?? ''),
      attachmentCategoryName: categoryName as string | undefined,
      uploadFileId: id,
    }))
    lists[pictures.sentAs] = [...(lists[pictures.sentAs] ?? []), ...references]
  }
  const fields = stored.map(([field]) => field)
  return { ...withoutPictures(record, fields), ...lists }
}
