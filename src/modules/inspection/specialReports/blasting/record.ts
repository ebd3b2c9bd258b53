/*
 * Turns a stored blasting record into rows to read and fields to edit, and builds the corrected
 * record to send back. `blocksOf` fixes the order of the two kinds first, and the block fields and
 * rows then pick their units by that position. `withKind` and `withFaces` return new lists,
 * numbered afresh, and leave their arguments unchanged. `correctedRecord` finally joins the edited
 * entries and blocks with the rest of the record.
 */
import { shortText } from '@/common/utils/shortFigure'
import { textOf } from '@/common/utils/textOf'
import type { FormField } from '@/components/form/fields'
import type { BlastingRecord, MaterialBlock, MaterialEntry, MaterialUsage } from '../api'
import type { Face } from './FacePicker.vue'
import { yesOrNo } from './materials'

export const DETONATORS = '雷管'
export const POWDER = '火药'

/** The stock and purchase of both kinds, always with the detonators first. */
export function blocksOf({ purchaseList }: BlastingRecord): MaterialBlock[] {
  const [first, second] = purchaseList ?? []
  if (!first || !second) throw new Error('加载失败')
  // Only the second block is tested: if it holds the detonators the two swap, otherwise the order
  // stays. The record's own list is not changed.
  return second.fireDeviceType === DETONATORS ? [second, first] : [first, second]
}

/**
 * These follow the order that `blocksOf` returns. A block passed with the wrong index would be
 * labelled with the other kind's unit.
 */
const units = ['发', '千克']
/**
 * The flag may be the number 1 or the text "1", so it is compared as text.
 */
const isBought = ({ purchaseFlag }: MaterialBlock) => String(purchaseFlag) === '1'

export const blockFields = (block: MaterialBlock, index: number): FormField[] => [
  { prop: 'fireDeviceType', label: '火工品类型', readonly: true },
  { prop: 'capacity', label: `库存容量（${units[index]}）`, type: 'NUMBER' },
  { prop: 'auditNum', label: `本月县（区）局审核量（${units[index]}）`, type: 'NUMBER' },
  { prop: 'purchaseFlag', label: '是否新增购买', type: 'RADIO', dictData: yesOrNo },
  { prop: 'purchaseNum', label: `购买量（${units[index]}）`, type: 'NUMBER', hidden: !isBought(block) },
]

type Row = [title: string, value: string]
const row = (title: string, value: unknown): Row => [title, textOf(value)]
/** Rounded where the service has divided it. */
const quantity = (title: string, value: unknown): Row => [title, shortText(value)]

/**
 * The rows come from the edit fields, so both views share labels and order. A purchase amount is
 * left out of the rows unless the flag says that some was bought.
 */
export const blockRows = (block: MaterialBlock, index: number) =>
  blockFields(block, index)
    .filter(({ hidden }) => !hidden)
    .map(({ prop, label = '', type, dictData }) => {
      // `purchaseFlag` is the one block field with choices, so this shows its word instead of the
      // stored 1 or 0.
      if (dictData) return row(label, isBought(block) ? '是' : '否')
      return (type === 'NUMBER' ? quantity : row)(label, block[prop as keyof MaterialBlock])
    })

export const entryRows = ({ deviceName, takerId, operation, deviceNum }: MaterialEntry) => [
  row('领销类型', deviceName),
  row('领销人', takerId),
  row('类别', operation),
  quantity('领销数量', deviceNum),
]

export const usageRows = ({ workfaceName, num, place }: MaterialUsage) => [
  row('工作面名称', workfaceName),
  quantity('数量', num),
  row('实际火工品存放地址', place),
]

const operations = ['领用', '归还'].map((name) => ({ id: name, value: name, text: name, label: name }))
export const entryFields: FormField[] = [
  { prop: 'takerId', label: '姓名' },
  { prop: 'operation', label: '类别', type: 'RADIO', dictData: operations },
  { prop: 'deviceNum', label: '数量', type: 'NUMBER' },
]
export const usageFields: FormField[] = [
  { prop: 'num', label: '数量' },
  { prop: 'place', label: '实际火工品存放地址' },
]

/**
 * Adds an empty entry for the kind and renumbers all of them by position, from 0: behind two
 * entries the new one gets index 2. Entries are rebuilt from the named fields, so a field not
 * listed here is lost.
 */
export const withKind = (entries: MaterialEntry[], kind: string): MaterialEntry[] =>
  [...entries, { deviceName: kind, dictCode: kind }].map(
    ({ deviceName, dictCode, operation, deviceNum, takerId, usageList }: MaterialEntry, index) => ({
      index,
      deviceName,
      dictCode,
      operation,
      deviceNum,
      takerId,
      usageList: usageList ?? [],
    }),
  )

/**
 * Picked faces go behind the existing ones, and the numbering restarts at 0 within each entry. A
 * new face has no amount or place until they are typed in.
 */
export const withFaces = (entry: MaterialEntry, faces: Face[]): MaterialEntry => ({
  ...entry,
  usageList: [...(entry.usageList ?? []), ...faces].map(
    ({ workfaceId, workfaceName, num, place }: MaterialUsage, index) => ({
      index,
      workfaceId,
      workfaceName,
      num,
      place,
    }),
  ),
})

export interface Written {
  entries: MaterialEntry[]
  blocks: MaterialBlock[]
}

/** The record as the service takes it, without the names of choices that the form has added. */
export const correctedRecord = (record: BlastingRecord, { entries, blocks }: Written, pid: string) => ({
  ...record,
  pid,
  fireDevsInfo: entries.map((entry) => ({ ...entry, operationName: undefined })),
  purchaseList: blocks.map((block) => ({ ...block, purchaseFlagName: undefined })),
})
