import type { DictItem } from '@/common/utils/dictUtil'

/** The kinds of field that a form can draw. */
export const FIELD_TYPE = {
  INPUT: 'INPUT',
  TEXTAREA: 'TEXTAREA',
  NUMBER: 'NUMBER',
  DIGIT: 'DIGIT',
  DATE: 'DATE',
  DATETIME: 'DATETIME',
  /** One of a list or tree that opens over the form. */
  TAB_SELECT: 'TAB_SELECT',
  /** One of a few that stand in the form. */
  RADIO: 'RADIO',
  UPLOAD: 'UPLOAD',
  /** Drawn by the caller, in the slot named as the field. */
  FULL_SLOT: 'FULL_SLOT',
} as const

/** A file as the services store it. */
export interface UploadedFile {
  id: string
  fileName: string
  /** Below the service's address. */
  path: string
}

export interface FormField {
  prop: string
  label?: string
  /** A line of text unless said otherwise. */
  type?: keyof typeof FIELD_TYPE
  readonly?: boolean
  hidden?: boolean
  /** A field has to be filled unless this is false. */
  required?: boolean
  /** What a choice field offers. Beside its value, the chosen label lands in the record under `prop` + "Name". */
  dictData?: DictItem[]
  ignoreChildren?: boolean
  /** Of a tree the whole way to the choice: its values joined by ",", its labels by "-". */
  fullValue?: boolean
  minDate?: Date
  maxLength?: number
  placeholder?: string
  formatter?: (text: string) => string
  /** What a value has to be, once there is one. */
  rules?: { validator: (text: string) => boolean; message: string }
  uploadLimit?: number
  /** What an upload offers beside pictures, unless false. */
  video?: boolean
  audio?: boolean
  file?: boolean
  fileBasePath?: string
  /** Stores files one by one, so that one that fails takes no other with it. */
  upload?: (file: File) => Promise<UploadedFile>
  /** What stands on a picture, in place of the usual words; also on one that is stored. */
  uploadTexts?: Record<'sending' | 'stored' | 'failed', string>
  /** Offered at each stored file. */
  download?: (file: UploadedFile, place: number) => void
}

export interface FieldGroup {
  prop: string
  label?: string
  children: FormField[]
}

/** Typing ends at the limit. A stored text may be longer: it stays whole until somebody shortens it. */
export const lengthLimit = (limit: number, text: unknown) => Math.max(limit, [...String(text ?? '')].length)

const CHOSEN: FormField['type'][] = ['DATE', 'DATETIME', 'TAB_SELECT', 'RADIO']
const isEmpty = (value: unknown) =>
  value === undefined || value === null || value === '' || (Array.isArray(value) && !value.length)

function problemOf({ label = '', type, required = true, rules }: FormField, value: unknown) {
  if (!isEmpty(value)) return !rules || rules.validator(String(value)) ? '' : rules.message
  if (!required) return ''
  return (type === 'UPLOAD' ? '请上传' : CHOSEN.includes(type) ? '请选择' : '请输入') + label
}

/** What still has to be filled, or filled otherwise, before the form may be sent; empty when nothing has. */
export function missingIn(fields: FormField[], form: object) {
  const asked = fields.filter(({ type, hidden, readonly }) => !hidden && !readonly && type !== 'FULL_SLOT')
  for (const field of asked) {
    const problem = problemOf(field, (form as Record<string, unknown>)[field.prop])
    if (problem) return problem
  }
  return ''
}
