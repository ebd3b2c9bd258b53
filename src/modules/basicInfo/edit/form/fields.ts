import { PhoneNumberUtil } from '@/common/utils/phoneNumberUtil'
import { textOf } from '@/common/utils/textOf'
import type { MineRecord } from '@/modules/basicInfo/shared/records'

export type FieldType =
  | 'INPUT'
  | 'TEXTAREA'
  | 'NUMBER'
  /** Letters and digits. */
  | 'NUM_LETTER'
  /** The number of a mobile phone. */
  | 'TELPHONE'
  /** The number of a fixed line, in spite of the name. */
  | 'MOBILE'
  | 'DATETIME'
  | 'DATE'
  | 'TIME'
  | 'YEAR_MONTH'
  | 'YEAR'
  | 'DICT'
  | 'TAB_SELECT'
  | 'UPLOAD'
  /** The section draws the whole field, in the slot with the field's name. */
  | 'FULL_SLOT'
  /** The section draws what stands below the field's value, in the slot with the field's name. */
  | 'INPUT_SLOT'

/** Where the pictures of a field belong. */
export interface PictureGroup {
  group: string
  groupName: string
  /** The category within the group, with its name. A record without a category has no pictures yet. */
  categoryOf: (record: MineRecord) => [code: unknown, name: unknown]
  /** The field of the sent record that lists the pictures. */
  sentAs: 'uploadFiles' | 'businessUploadFiles'
  /** The name of a picture that is saved on the phone. Without this function, none can be saved. */
  fileName?: (record: MineRecord, place: number, ending: string) => string
}

export interface FieldConfig {
  prop: string
  label?: string
  /** A line of text unless said otherwise. */
  type?: FieldType
  /** In these forms a field may stay empty unless this is true. In the others it is the other way round. */
  required?: boolean
  readonly?: boolean
  hidden?: boolean
  /** A figure that can lie below zero. */
  signed?: boolean
  /** The list that a coded field is chosen from. */
  dictKey?: string
  multiple?: boolean
  ignoreChildren?: boolean
  /** In a tree, the value holds the codes of all entries on the way to the choice. */
  fullValue?: boolean
  /** In a tree, the name holds the names of all entries on the way to the choice. */
  fullLabel?: boolean
  /** How an `INPUT_SLOT` writes its value. */
  handlerForInputSlotText?: (value: unknown) => string
  pictures?: PictureGroup
}

export interface FieldGroup {
  label?: string
  children: FieldConfig[]
  /** Whether the form shows this group. The record keeps the values of a hidden group. */
  isShown?: (record: MineRecord) => boolean
}

export const isCoded = ({ type, dictKey }: FieldConfig) =>
  (type === 'DICT' || type === 'TAB_SELECT') && Boolean(dictKey)

const TYPED: (FieldType | undefined)[] = [undefined, 'INPUT', 'NUMBER', 'TEXTAREA']

function lettersProblem(value: unknown, label = '') {
  if (value === undefined || value === null) return ''
  const text = textOf(value)
  if (!text) return `请输入${label}`
  if (!/^[a-z\d]+$/i.test(text)) return '只能输入数字和字母'
  return text.length > 100 ? '应输入100位字符以内' : ''
}
function mobileProblem(value: unknown) {
  if (!textOf(value)) return '请填写手机号'
  return PhoneNumberUtil.isMobile(textOf(value)) ? '' : '请填写正确的11位手机号'
}
function fixedLineProblem(value: unknown) {
  if (!textOf(value)) return '请填写电话号码'
  return /^(\d{3,4}-)?\d{7,8}$/.test(textOf(value)) ? '' : '请填写正确的电话号码'
}

/** Why a value can't be saved. Empty if it can. A phone number is always required. */
export function problemOf({ type, label = '', required }: FieldConfig, value: unknown) {
  if (type === 'NUM_LETTER') return lettersProblem(value, label)
  if (type === 'TELPHONE') return mobileProblem(value)
  if (type === 'MOBILE') return fixedLineProblem(value)
  const isEmpty = Array.isArray(value) ? !value.length : !textOf(value)
  if (!required || !isEmpty || type === 'FULL_SLOT') return ''
  if (type === 'UPLOAD') return `请上传${label}`
  return (TYPED.includes(type) ? '请填写' : '请选择') + label
}
